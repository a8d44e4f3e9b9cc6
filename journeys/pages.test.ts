import { expect, test } from "./phone.ts";

test("a swipe from the edge goes back to the page below, where it was scrolled to", async ({ phone }) => {
  await phone.open("/velt/demo?section=");
  const link = phone.module.getByText("/rank?bookType=1");
  await link.scrollIntoViewIfNeeded();
  await phone.drag({ from: { x: 200, y: 600 }, to: { x: 200, y: 480 } });
  const place = async () => (await link.boundingBox())!.y;
  const before = await place();
  await phone.tap(link);
  await expect(() => phone.pages()).toEqual(["/velt/demo?section=", "/rank?bookType=1"]);
  await phone.drag({ from: { x: 4, y: 400 }, to: { x: 300, y: 400 } });
  await expect(() => phone.pages()).toEqual(["/velt/demo?section="]);
  await expect(place).toBeCloseTo(before, -1);
});

test("what the module does not know opens in the app, over the page; a tab goes to the main screen", async ({
  phone,
}) => {
  await phone.open("/velt/demo?section=");
  await phone.tap("/book/12");
  await phone.page.getByRole("button", { name: "书评" }).tap();
  await expect(() => phone.pages()).toEqual(["/book/12/comments"]);
  await phone.tap("返回");
  await phone.page.getByLabel("返回").tap();
  await phone.tap("/my");
  await phone.module.getByRole("tab", { name: "我的", selected: true }).waitFor();
});

test("what fails says so and leaves the rest usable: a part of a page, a dialog, a whole page", async ({ phone }) => {
  phone.expectedErrors.push(/broken in the gallery/);
  await phone.open("/velt/demo?section=pages");
  await phone.tap("弄坏它");
  await phone.tap("出错啦，请重试");
  await phone.see("弄坏它");
  await phone.tap("坏弹窗");
  await phone.module.getByRole("alert").getByText("出错啦，请重试").waitFor();
  await phone.tap("坏页面");
  await phone.tap("点击重试");
  await phone.tap(phone.module.getByLabel("返回").last());
  await phone.tap("/rank?bookType=1");
  await expect(() => phone.pages()).toContain("/rank?bookType=1");
});
