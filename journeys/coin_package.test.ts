/*
 * Buys a month of coins twice: on android, where the payment goes through and its contract is then
 * ended, and on ios, where the order gets lost. Both tests end their purchase by counting the
 * calls for payment, of which there may be one only, whatever the reader or the network does in
 * between.
 */
import { expect, test } from "./phone.ts";

test("a month of coins is paid once, at the price on the button, and its contract can be ended", async ({ phone }) => {
  await phone.open("/my/newmembership", { user: "reader", platform: "android" });
  const buy = phone.module.getByRole("button", { name: /8.*购买/ });
  // Both clicks happen within one script, which leaves the page no time to redraw or disable the
  // button between them.
  await buy.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await phone.page.getByText("领币福利包首月 ¥8，自动续费").waitFor();
  await phone.page.getByRole("button", { name: "付款", exact: true }).click();
  await phone.see("30天福利期开启成功");
  await phone.tap("知道了");
  await expect(() => phone.asked("member.benefit.monthpay")).toHaveLength(1);

  await phone.see("今日已得15币");
  await phone.tap("管理自动续费");
  await phone.tap("关闭续费");
  await phone.tap(phone.module.getByRole("dialog").getByRole("button", { name: "关闭续费" }).last());
  await phone.tap("如何开启自动续费");
  await phone.tap("到期提醒");
  await phone.see("添加日历提醒成功");
  await phone.tap("交易记录");
  await phone.see("¥8.00");
});

test("a payment whose order was lost is not asked for again, but looked after, and brings what was bought", async ({
  phone,
}) => {
  await phone.open("/_main", { user: "newcomer", platform: "ios" });
  const open = () => phone.host((host) => void host.open("/my/newmembership"));
  await open();
  await phone.tap("开启自动续费期间，每日多领5币，可随时取消");
  await phone.tap(phone.module.getByRole("button", { name: /^¥ *10.*购买/ }));
  await phone.tap("立即购买");
  // Set before the payment, so that the page cannot learn from the service that it went through.
  await phone.fail("/api/v1/welfareMemberShip/index", "code");
  await phone.page.getByRole("button", { name: "付款，订单丢失" }).click();
  await phone.see("充值成功，但因网络异常币未到账，请手动刷新");
  await phone.tap("返回");
  await phone.heal();
  await open();
  await phone.see("30天福利期开启成功");
  expect.now(await phone.module.getByText("自动续费每日额外赠币").count()).toBe(0);
  // Still one after the page was opened again: the coins came without another payment.
  await expect(() => phone.asked("member.benefit.monthpay")).toHaveLength(1);
});
