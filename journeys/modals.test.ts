import { expect, type Phone, test } from "./phone.ts";

const open = (phone: Phone, settings?: Parameters<Phone["open"]>[1]) =>
  phone.open("/velt/demo?section=modals", settings);
const field = (phone: Phone) => phone.module.getByRole("textbox");

test("the phone's back closes what is on top, one at a time", async ({ phone }) => {
  await open(phone, { platform: "android" });
  for (const popUp of ["对话框", "底部弹窗"]) {
    await phone.tap(popUp);
    await phone.module.getByRole("dialog").waitFor();
    await phone.host((host) => host.back());
    await phone.see("结果：无");
    await phone.module.getByRole("dialog").waitFor({ state: "detached" });
  }
  await phone.see("Modal.dialog");
});

test("the phone's back closes an open menu before its page", async ({ phone }) => {
  await phone.open("/_main", { platform: "android" });
  await phone.host((host) => host.open("/velt/demo?section=action_menus"));
  await phone.tap("demo 2");
  await phone.see("删除");
  await phone.host((host) => host.back());
  await phone.module.getByText("删除").waitFor({ state: "detached" });
  await phone.see("ActionMenu");
});

test("a sheet whose code can't be fetched says so and leaves the page, and opens with the network's return", async ({
  phone,
}) => {
  phone.expectedErrors.push(/preload CSS|dynamically imported module/);
  await open(phone);
  await phone.see("Modal.dialog");
  const network = phone.page.context();
  await network.setOffline(true);
  await phone.tap("评论");
  await phone.see("出错啦，请重试");
  await network.setOffline(false);
  await phone.tap("评论");
  await field(phone).waitFor();
});

test("the app opens a sheet over its own reader, which shows through until the sheet has gone", async ({ phone }) => {
  await phone.open("/_main", { platform: "android" });
  const background = () => phone.module.evaluate(() => getComputedStyle(document.documentElement).backgroundColor);
  const before = await background();
  await phone.host((host) => host.open("/book/1"));
  await phone.page.getByRole("button", { name: "第1段段评" }).tap();
  await phone.module.getByRole("dialog", { name: "段评" }).waitFor();
  await expect(() => background()).toBe("rgba(0, 0, 0, 0)");
  await phone.host((host) => host.back());
  await expect(() => phone.host((host) => host.front.url)).toBe("/book/1");
  await phone.host((host) => host.back());
  await expect(background).toBe(before);
});

test("a sheet follows a finger that goes right: it springs back, or closes when taken far", async ({ phone }) => {
  await open(phone);
  await phone.tap("右滑关闭");
  await phone.rest();
  const content = phone.module.getByRole("button", { name: "好的" });
  const place = async () => (await content.boundingBox())!.y;
  const before = await place();
  const from = { x: 100, y: 600 };
  await phone.drag({ from, to: { x: 103, y: 750 } }); // up and down is for scrolling
  await expect(() => place()).toBe(before);
  const moved = content.evaluate((element, start) => {
    const look = (done: () => void) =>
      element.getBoundingClientRect().top > start + 20 ? done() : requestAnimationFrame(() => look(done));
    return new Promise<void>(look);
  }, before);
  await phone.drag({ from, to: { x: 140, y: 602 }, time: 600 });
  await moved;
  await expect(place).toBe(before);
  await phone.drag({ from, to: { x: 240, y: 602 } });
  await phone.see("结果：无");
});

test("a text is checked, keeps the focus while the app is away, is kept when the reader leaves, and published", async ({
  phone,
}) => {
  await open(phone, { platform: "android" });
  await phone.tap("评论");
  await field(phone).waitFor();
  await phone.page.keyboard.type("  好看 "); // the field has the focus already
  await phone.tap("发表");
  await phone.see("不能少于5个字哦");
  await phone.page.keyboard.type("<b>");
  for (const [lifecycle, isFocused] of [
    ["paused", false],
    ["resumed", true],
  ] as const) {
    await phone.host((host, state) => host.call("page_stack", "updateLifecycle", { query: state }), { lifecycle });
    await expect(() => field(phone).evaluate((text) => text === document.activeElement)).toBe(isFocused);
  }
  await phone.page.keyboard.type("!</b>");
  await phone.host((host) => host.back());
  await phone.see("Modal.dialog");
  await phone.tap("评论");
  await expect(() => field(phone).innerText()).toBe("  好看 <b>!</b>");
  await phone.tap(phone.module.getByRole("checkbox", { name: "匿名发表" }));
  await phone.module.getByRole("checkbox", { name: "匿名发表", checked: true }).waitFor();
  await phone.tap("发表");
  await phone.see("发表成功");
  await field(phone).waitFor({ state: "detached" });
});

test("the keyboard takes the placeholder's room, not the text's", async ({ phone }) => {
  await open(phone);
  await phone.tap("评论");
  await phone.rest();
  const before = (await field(phone).boundingBox())!;
  await phone.page.setViewportSize({ width: 390, height: 844 - 220 }); // as web views do for a keyboard
  await phone.module.getByText("点击呼起键盘").waitFor({ state: "hidden" });
  const { y, height } = (await field(phone).boundingBox())!;
  expect.now([y, height]).toEqual([before.y, before.height]);
});
