/*
 * Tries on, buys, wears and removes decorations, for readers with different rights and purses.
 * Several tests change the reader or slow down an answer while a page is open, to see that nothing
 * of the last reader stays and that nothing is sold too early. The look of a theme is judged by
 * the colors and pictures that the browser really has, not by messages alone.
 */
import { expect, type Phone, test } from "./phone.ts";

const BUY = "/api/v1/decoration/buy";
/**
 * More than one button may bear the name, so this takes the first of those within reach.
 */
const button = ({ module, reachable }: Phone, name: string | RegExp) =>
  module.getByRole("button", { name }).and(reachable).first();
/**
 * Adds up the numbers in the line of the balance: "余额：120 + 30" gives 150. The pattern asks for a
 * digit, so the line is not read before its first number is there.
 */
const coins = async (phone: Phone) =>
  [...(await phone.module.getByText(/余额：\D*\d/).innerText()).matchAll(/\d+/g)].reduce(
    (sum, [count]) => sum + Number(count),
    0,
  );

test("a frame is tried on, paid once for its price, and worn", async ({ phone }) => {
  await phone.open("/decorate?tab=pendant");
  await phone.tap(button(phone, /^星河/));
  await phone.tap("立即购买");
  await phone.rest();
  const before = await coins(phone);
  // The price is read from the sheet before paying, as the balance is later compared with it.
  const price = Number(/实付：(\d+)/.exec(await phone.module.innerText())![1]);
  // A slow answer keeps the disabled button on the screen long enough to be seen.
  await phone.fail(BUY, "slow");
  await phone.tap("购买");
  await button(phone, "正在支付…").and(phone.module.locator(":disabled")).waitFor();
  await phone.see("购买成功，已自动佩戴");
  await phone.heal();
  await phone.see("还剩30天");

  await phone.tap(button(phone, /^月兔/));
  await phone.tap("立即购买");
  await phone.rest();
  // A second frame is brought to the point of buying only to read the balance again: 500 before
  // and a price of 80 must leave 420.
  await expect(() => coins(phone)).toBe(before - price);
  await phone.tap(phone.module.getByRole("button", { name: "关闭" }));
  await phone.tap("恢复默认");
  await phone.see("已恢复默认");
});

test("nothing is sold to the next reader before it is known what they have", async ({ phone }) => {
  await phone.open("/decorate?tab=pendant");
  await phone.tap(button(phone, /^橘猫耳朵/));
  const forSale = button(phone, "立即购买");
  await forSale.and(phone.module.locator(":enabled")).waitFor();
  // The slow answer stretches the time in which the new reader's frames are unknown. The button
  // must be disabled during it, and come back after it.
  await phone.fail("/api/v1/decoration/pendantInfo", "slow");
  // Not waited for, since the disabled button has to be caught while the change is still going on.
  void phone.host((host) => host.change("user", "yearly"));
  await forSale.and(phone.module.locator(":disabled")).waitFor();
  await forSale.and(phone.module.locator(":enabled")).waitFor();
});

test("whoever has too few coins buys some, and goes on where they were", async ({ phone }) => {
  await phone.open("/decorate?tab=bgc", { user: "member" });
  await phone.tap(button(phone, /^星河万里/));
  await phone.tap("立即购买");
  await phone.rest();
  await phone.tap(button(phone, /^永久/));
  await phone.tap("充值");
  await phone.page.getByRole("button", { name: "3000墨柚币" }).tap();
  await phone.tap("购买");
  await phone.see("购买成功，已自动佩戴");
  await phone.see("永久拥有");
});

test("a theme that has just been bought is put on", async ({ phone }) => {
  await phone.open("/decorate?tab=theme");
  await phone.tap(button(phone, /^海盐汽水/));
  await phone.tap("立即购买");
  await phone.rest();
  await phone.tap("购买");
  await phone.see("购买成功，已自动使用");
});

test("a theme is downloaded and changes the whole module, and its tab knows", async ({ phone }) => {
  // Reads the variable from the root of the document, where the theme sets it for the whole
  // module.
  const color = () =>
    phone.module.evaluate(({ ownerDocument: page }) => page.documentElement.style.getPropertyValue("--primary1"));
  await phone.open("/decorate?tab=theme", { user: "yearly", daylight: "on" });
  const before = await color();
  await phone.tap(button(phone, /^雾港/));
  await phone.tap("立即使用");
  await phone.tap("确定"); // day and night no longer follow the phone
  await phone.see("下载中");
  await phone.see("使用成功");
  await expect(() => color()).not.toBe(before);
  await phone.tap("恢复默认");
  await phone.see("已恢复默认");
  await phone.tap("返回");
  await expect(() => phone.asked("/decorate/darkMode/unfollow")).toHaveLength(1);
});

test("a theme without its pictures has icons of our own, on a bar that can be read", async ({ phone }) => {
  // The pictures must fail from the start, before the theme is put on.
  await phone.fail("/pictures/img.velt.example/tabbar", "status");
  await phone.open("/decorate?tab=theme", { user: "yearly" });
  await phone.tap(button(phone, /竹里馆/));
  await phone.tap("立即使用");
  await phone.see("使用成功");
  await phone.host((host) => host.open("/_main"));
  const bar = phone.module.locator("nav");
  // A picture that did not load has a natural width of 0. Those that are hidden, also by an
  // opacity of 0, do not count, as nobody sees them broken.
  const broken = () =>
    bar
      .locator("img")
      .evaluateAll(
        (icons: HTMLImageElement[]) =>
          icons.filter((icon) => !icon.naturalWidth && icon.checkVisibility({ opacityProperty: true })).length,
      );
  await expect(broken).toBe(0);
  const color = () => bar.evaluate((view) => getComputedStyle(view).backgroundColor);
  await expect(color).toBe("rgb(250, 253, 247)"); // the theme's pages
});

test("previews are leafed through, and the one that shows stays when somebody else reads", async ({ phone }) => {
  await phone.open("/decorate?tab=theme");
  await phone.tap(button(phone, /^竹里馆/));
  await phone.see("开通会员");
  await phone.drag({ from: { x: 195, y: 700 }, to: { x: 195, y: 150 } });
  await phone.tap("预览图 1/4"); // of the next theme alone: those beside it are out of reach
  await phone.host((host) => host.back());
  await phone.see("开通年卡会员");
  // The preview stays in front while the reader changes, and its offer of a membership must turn
  // into the button for use.
  await phone.host((host) => host.change("user", "yearly"));
  await button(phone, "立即使用").waitFor();
});

test("a pack of emoticons that could not load is all there after another try", async ({ phone }) => {
  await phone.fail("/api/v1/", "status");
  await phone.open("/decorate/emojiPreview?packageId=1003", { user: "member" });
  await phone.see("点击重试");
  // Healed before the tap, or the second try would fail like the first.
  await phone.heal();
  await phone.tap("点击重试");
  await phone.see("月兔会员限定");
  await phone.tap("移除");
});

test("the first tab leads to an item in its own tab, and nobody finds on what another reader tried on", async ({
  phone,
}) => {
  const triedOn = phone.module.locator("[aria-pressed=true]").and(phone.reachable).filter({ visible: true });
  await phone.open("/decorate", { user: "member" });
  await phone.tap(button(phone, /^月兔/));
  await triedOn.filter({ hasText: "月兔" }).waitFor();
  await phone.see("立即购买");

  await phone.tap("我的装扮");
  await phone.tap(button(phone, /^柚叶花环/));
  // `waitFor` accepts a single match only, so this also says that no more than one item is tried
  // on.
  await triedOn.waitFor();
  await phone.host((host) => host.change("user", "yearly"));
  // Something that only the new reader has must show first. Without it, a count of 0 might be
  // taken while the page is still changing.
  await phone.see("会员金冠"); // theirs alone
  await expect(() => triedOn.count()).toBe(0);
});
