import { expect, test } from "./phone.ts";

test("the host's theme colours the first picture; a change fades to the next, and leaves taps their way", async ({
  phone,
}) => {
  const color = () => phone.module.evaluate((body) => getComputedStyle(body).color);
  await phone.open("/velt/demo?section=buttons", { theme: "dark" });
  expect.now(await color()).toBe("rgb(255, 255, 255)");
  const { x, y } = (await phone.module.getByText("点了0").boundingBox())!;
  await phone.host((host) => host.change("theme", "plum"));
  await expect(color).toBe("rgb(58, 33, 41)");
  await phone.tapAt(x, y);
  await phone.see("点了1");
});

test("the phone's bars stay light over the store's banner through each change of the theme", async ({ phone }) => {
  const icons = () => phone.host((host) => host.statusBar);
  await phone.open();
  await expect(icons).toBe("light");
  for (const theme of ["dark", "day"]) {
    await phone.host((host, theme) => host.change("theme", theme), theme);
    await expect(icons).toBe("light"); // the host has forgotten them with the theme
  }
});

test("in teen mode 社区 and 福利 leave the tab bar, and the reader with them", async ({ phone }) => {
  await phone.open();
  await phone.tap("福利");
  await phone.host((host) => host.change("teen", "on"));
  const tabs = phone.module.getByRole("tab");
  await expect(() => tabs.allInnerTexts()).toEqual(["书城", "书架", "我的"]);
  await expect(() => tabs.first().getAttribute("aria-selected")).toBe("true");
});

test("an open menu doesn't stay over the tab that the app opens", async ({ phone }) => {
  await phone.open();
  await phone.tap("书架");
  await phone.tap("书架选项");
  await phone.see("批量管理");
  await phone.host((host) => host.open("/store"));
  await phone.module.getByText("批量管理").waitFor({ state: "detached" });
});

test("a guest who has to log in is asked by the app, and comes back to the same page", async ({ phone }) => {
  await phone.open("/velt/demo?section=pages", { user: "guest" });
  await phone.tap("先登录");
  await phone.page.getByRole("button", { name: "林小满" }).tap();
  await phone.see("已登录");
});

test("without a network a list says so, and loads by itself when it is back", async ({ phone }) => {
  await phone.open("/velt/demo?section=lists", { network: "none" });
  await phone.tap("一页一页");
  await phone.see("网络异常，请检查网络设置");
  await phone.host((host) => host.change("network", "wifi"));
  await phone.see("书友");
});

test.for([
  ["fails at every call", { error: { message: "broken" } }],
  ["answers with other kinds of values", { value: 42 }],
  ["never answers", undefined],
  ["is at it for ever", { busy: true }],
] as const)("with a host that %s the module's own pages work", async ([, answer], { phone }) => {
  phone.expectedErrors.push(/broken|must be|SilenceError/);
  await phone.page.addInitScript((answer) => {
    const { postMessage } = MessagePort.prototype;
    MessagePort.prototype.postMessage = function (message: any, ...rest: any[]) {
      if (self !== top || !message?.answer) postMessage.call(this, message, ...rest);
      else if (answer && "busy" in answer) postMessage.call(this, { busy: message.answer });
      else if (answer) postMessage.call(this, { answer: message.answer, ...answer });
    };
  }, answer);
  await phone.open("/velt/demo?section=pages");
  await phone.tap("/rank?bookType=1");
  await expect(() => phone.pages()).toContain("/rank?bookType=1");
});
