import { expect, type Phone, test } from "./phone.ts";

/** How often the service has been asked to pay coins out. */
const claimsOf = async (phone: Phone) => (await phone.requested("readDuration/receive")).length;

test("a level is chosen by its name, and a medal shows how far its reader has come", async ({ phone }) => {
  await phone.open("/my/level");
  await phone.see("达成条件");
  const levels = phone.module.getByRole("button", { name: /^Lv\d+$/ });
  const [chosen] = (await levels.and(phone.module.locator('[aria-pressed="true"]')).allTextContents()).map((name) =>
    Number(name.slice(2)),
  );
  await phone.tap(`Lv${chosen! + 1}`);
  await phone.rest();
  await phone.module.getByRole("button", { name: `Lv${chosen! + 1}`, pressed: true }).waitFor();

  await phone.tap("我的勋章");
  await phone.tap("嗜书如命");
  await phone.see("LV5");
  await phone.tap("炫耀一下");
  await phone.page.getByText("我已经获得了勋章嗜书如命").waitFor();
  const [share] = await phone.asked("/share/shareMedal");
  expect.now(share!.data.url).toContain("time=2026-11-09");
});

test("the week's coins are paid out once, however often the reader taps", async ({ phone }) => {
  await phone.open("/my/readingDuration");
  const claim = phone.module.getByRole("button", { name: "领取奖励" });
  await claim.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await phone.see("墨柚币 x 25");
  await phone.tap("知道了");
  await phone.module.getByRole("button", { name: /^再读\d+分钟可领奖哦~$/ }).waitFor();
  await expect(() => claimsOf(phone)).toBe(1);
});

test("coins are not claimed again while it is unknown what is left", async ({ phone }) => {
  await phone.open("/my/readingDuration", { user: "member" });
  await phone.see("领取奖励");
  const asked = (await phone.requested("readDuration/index")).length;
  await phone.fail("/api/v1/readDuration/index", "status");
  await phone.tap("领取奖励");
  await phone.tap("知道了");
  await expect(() => phone.requested("readDuration/index")).toHaveLength(asked + 1);
  const claims = await claimsOf(phone);
  await phone.heal();
  await phone.tap("领取奖励");
  await phone.see("下周再来哦");
  await expect(() => claimsOf(phone)).toBe(claims);
});

test("the moods of one book are sorted by kind and by order", async ({ phone }) => {
  await phone.open("/my/emotion");
  await phone.tap("查看全部心情记录");
  await phone.see("我在本书的心情记录");
  const chapters = () => phone.module.getByRole("heading", { name: /^第\d章$/ }).filter({ visible: true });
  await chapters().last().waitFor();
  await phone.rest();
  const before = await chapters().allTextContents();
  await phone.tap("正序");
  await phone.module.getByRole("button", { name: "倒序" }).waitFor();
  await expect(() => chapters().allTextContents()).toEqual(before.reverse());
});
