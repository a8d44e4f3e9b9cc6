/*
 * Uses the developer's console as a developer would: calls the bridge, looks into the shelf, shows
 * the app's data and opens the components one after another. The host's own list of pages tells
 * whether something opened or closed.
 */
import { expect, test } from "./phone.ts";

test("an app's developer tries a path of the bridge, and looks into the shelf", async ({ phone }) => {
  await phone.open("/bookshelf");
  await phone.see("未读过"); // there are books to look into
  // `void` keeps the result of `open` out of the callback, so the test does not wait for it.
  await phone.host((host) => void host.open("/velt/demo"));
  await phone.rest();
  await phone.tap("调试");
  await phone.tap("Hibridge调用");
  await phone.tap("发送请求");
  await phone.see("code: 0,");
  await phone.tap("返回");
  await phone.tap("书架");
  await phone.tap("书架数据");
  await phone.see("我是简介");
  await phone.drag({ from: { x: 195, y: 700 }, to: { x: 195, y: 200 } });
  const rows = phone.module.locator("[data-scroller]").filter({ hasText: "我是简介" });
  await expect(() => rows.evaluate((list) => list.scrollTop)).toBeGreaterThan(0);
});

test("a key is never shown whole, and in a released app a link to the tools shows and does nothing", async ({
  phone,
}) => {
  await phone.open("/velt/demo?tool=native_data", { user: "reader" });
  await phone.see("key…");
  await phone.host((host) => {
    // The host must say that it is no debug build before the tool is opened a second time.
    host.features.push({ paths: { "/app/isDebug": () => false } });
    host.open("/velt/demo?tool=native_data");
  });
  await phone.see("仅可在调试版应用中使用");
  // The page that was allowed to show the key may still lie beneath, so only visible texts count.
  await expect(() => phone.module.getByText("key…").filter({ visible: true }).count()).toBe(0);
});

test("every component opens from the console, which stays as it was", async ({ phone }) => {
  await phone.open("/velt/demo");
  await phone.tap("组件");
  const entries = phone.module.locator("nav + div button");
  await entries.getByText("Scroller", { exact: true }).waitFor();
  const names = (await entries.allInnerTexts()).slice(1); // all at once, in the first, are another test's
  // The names are read before the first component opens. Each must match exactly, as one name may
  // be part of another, and it goes along with the check to tell which component failed.
  for (const name of names) {
    await phone.tap(entries.getByText(name, { exact: true }));
    await expect(() => phone.pages()).toHaveLength(2);
    await phone.rest();
    expect.now(await phone.module.getByText("点击重试").filter({ visible: true }).count(), name).toBe(0);
    await phone.host((host) => host.back());
    await phone.see("设置环境");
    // The console has to stand still before the next entry is tapped.
    await phone.rest();
  }
});
