import { expect, test } from "./phone.ts";

test("the host's theme colours the first picture, and a change fades to the next", async ({ phone }) => {
  const color = () =>
    phone.module.evaluate(() => getComputedStyle(document.documentElement).getPropertyValue("--color1"));
  await phone.open("/velt/demo", { theme: "dark" });
  expect(await color()).toBe("rgb(255, 255, 255)");
  await phone.host((host) => host.change("theme", "plum"));
  await expect.poll(color).toBe("rgb(58, 33, 41)");
});

test("in teen mode 社区 and 福利 leave the tab bar, and the reader with them", async ({ phone }) => {
  await phone.open();
  await phone.tap("福利");
  await phone.host((host) => host.change("teen", "on"));
  const tabs = phone.module.getByRole("tab");
  await expect.poll(() => tabs.allInnerTexts()).toEqual(["书城", "书架", "我的"]);
  expect(await tabs.first().getAttribute("aria-selected")).toBe("true");
});
