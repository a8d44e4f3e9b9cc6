/*
 * Spends what a reader has, as gift codes, red beans and a credit contract, and checks that
 * impatience or a bad network costs nothing twice. Requests are counted where a second one would
 * do harm. Where the outcome is unknown, the tests expect the page to say so, and to find the
 * truth later.
 */
import { expect, test } from "./phone.ts";

test("a code brings its books onto the shelf once, and one that costs coins is bought once", async ({ phone }) => {
  await phone.open("/my/gift?id=THREE3", { user: "reader" });
  const submit = phone.module.getByRole("button", { name: /^兑换\s?每周/ });
  const code = phone.module.getByLabel("礼品兑换码");
  // Two clicks in one script come faster than the page can redraw, and still only one exchange may
  // go out.
  await submit.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await phone.see("成功兑换");
  await phone.see("永久免费");
  await expect(() => phone.requested("/gift/exchange")).toHaveLength(1);

  await phone.open("/my/gift?id=COINS1", { user: "reader" });
  // Enter in the field does the same as the button; the code itself comes from the address.
  await code.press("Enter");
  await phone.tap("立即兑换");
  await phone.see("购买成功，永久免费阅读");
  expect.now(await phone.module.getByText("兑换成功，可在兑换记录中查看").count()).toBe(0); // the dialog has said it
  await expect(() => phone.requested("/gift/exchange")).toHaveLength(3);

  await phone.open("/my/gift?id=墨柚读书季", { user: "reader" });
  // With the answer lost, the page can claim neither success nor failure, and must point to the
  // records.
  await phone.fail("/api/v1/gift/exchange", "lost");
  await code.press("Enter");
  await phone.see("还没有收到兑换结果，请先查看兑换记录");
});

test("beans fly while a finger stays, and go out as one gift", async ({ phone }) => {
  await phone.open("/modal/redbean/readingSheet?bookId=1", { user: "reader" });
  await phone.see("剩余：36颗红豆");
  await phone.rest();
  const { x, y } = (await phone.module.getByRole("button", { name: "送本作品红豆" }).boundingBox())!;
  // Press and release are separate steps, because the beans fly for as long as the button is held.
  // The point lies 20 pixels inside its corner.
  await phone.page.mouse.move(x + 20, y + 20);
  await phone.page.mouse.down();
  await phone.see("太棒了！");
  await phone.page.mouse.up();
  await expect(() => phone.requested("/redBean/useRedBean"), { timeout: 8000 }).toHaveLength(1);
  const left = await phone.module.getByText(/^剩余：/).textContent();
  await phone.open("/my/redBean", { user: "reader" });
  // The page of beans must show the number that the sheet ended with: "剩余：31颗红豆" gives "31".
  await phone.see(/\d+/.exec(left!)![0]);
});

test("a contract of which the app knows nothing yet is found, also on a page that is opened later", async ({
  phone,
}) => {
  await phone.open("/my/creditread", { user: "reader", platform: "android" });
  await phone.tap("立即开通");
  // Set before the contract is made, so the page asks in vain until it gives up. The healing has
  // to come before the page is opened again.
  await phone.fail("/api/v1/creditRead/index", "status");
  await phone.page.getByRole("button", { name: "开通，应用还不知道" }).tap();
  await phone.see("查询开通状态中...");
  await phone.see("还没有查到开通结果，请稍后刷新");
  await phone.heal();
  await phone.open("/my/creditread", { user: "reader", platform: "android" });
  await phone.see("当前剩余可用额度");
  await phone.tap("领取");
  await phone.see("已领取200墨柚币，请至账户查看");
});
