import { expect, type Phone, test } from "./phone.ts";
import { scrollTo } from "./store.ts";

const button = (phone: Phone, name: string | RegExp) =>
  phone.module.getByRole("button", { name }).filter({ visible: true });

/** The page of a male lead. */
async function pageOf({ address }: Phone, name: string) {
  const { data } = await (await fetch(`${address}/api/v1/role/getRankList?type=1&timeType=2`)).json();
  return `/role/${data.items.find(({ roleName }: { roleName: string }) => roleName === name).roleId}`;
}

/** A first visit to a character tells what red beans do. */
async function closeTip(phone: Phone) {
  const tip = phone.module.getByText("助角色涨人气");
  await tip.waitFor();
  await phone.tapAt(200, 100);
  await tip.waitFor({ state: "detached" });
}

test("from the store's characters to a rank, a character, their voice, and what readers say of them", async ({
  phone,
}) => {
  await phone.open("/store?catName=index");
  await phone.tap(await scrollTo(phone, "男主榜"));
  await phone.see("剩余：36颗红豆");
  await phone.tap(phone.module.getByText("年度总榜").filter({ visible: true }));
  await phone.tap(phone.module.getByRole("link", { name: "陆景深" }).filter({ visible: true }));
  await phone.see("角色有声");
  await closeTip(phone);

  await phone.tap(button(phone, /^播放/).first());
  await button(phone, /^停止/).waitFor();
  await button(phone, /^停止/).waitFor({ state: "detached" }); // the app tells when it has ended

  await phone.tap("回眸一顾，想看你的回复");
  await phone.module.locator("[contenteditable]").fill("今晚也来蹭饭吗");
  await phone.tap("发表");
  await phone.see("评论成功");
  await phone.tap(phone.module.getByText("今晚也来蹭饭吗"));
  await phone.see("评论回复(0)");
  await phone.rest();
  await phone.tap("回眸一顾，想看你的回复");
  await phone.module.locator("[contenteditable]").fill("自己回答：来的");
  await phone.tap("发表");
  await phone.see("回复成功");
  await phone.see("自己回答：来的");
  await phone.tap(button(phone, "更多"));
  await phone.tap("删除");
  await phone.see("删除成功");
  await phone.tap("返回");
  await expect(() => phone.module.getByText("今晚也来蹭饭吗").filter({ visible: true }).count()).toBe(0);

  await phone.tap("后援天团");
  await phone.see("如何进团");
  await phone.see("送红豆、送礼物均可获得粉丝值");
  await phone.rest();
  const names = await phone.module.getByRole("button").allInnerTexts();
  expect.now(names.length).toBe(new Set(names).size); // every page brings the same ten readers
});

test("leaving the ranks silences the app, and each rank keeps its place", async ({ phone }) => {
  await phone.open("/my");
  await phone.host((host) => host.open("/role/rank/1"));
  await phone.see("陆景深");
  await phone.host((host) => host.open("/my/level"));
  await phone.see("达成条件");
  await phone.host((host) => host.back());
  await phone.see("我支持的角色"); // whatever was late to stand above the list
  await phone.rest();
  for (let i = 0; i < 3; i++) await phone.drag({ from: { x: 200, y: 700 }, to: { x: 200, y: 200 } });
  const firstName = () =>
    phone.module.evaluate(({ ownerDocument }) => ownerDocument.elementFromPoint(100, 240)?.closest("div")?.textContent);
  const place = await firstName();
  const period = button(phone, "周榜/年度总榜");
  await phone.tap(period);
  await phone.see("裴晏");
  await phone.tap(period);
  await expect(firstName).toBe(place);

  await phone.tap(button(phone, /^播放/).first());
  await button(phone, /^停止/).waitFor();
  await phone.tap("返回");
  await expect(() => phone.asked("/role/voice/stop")).toHaveLength(1);
  await expect(() => phone.asked("/_listen/RoleVoiceStopEvent")).toHaveLength(1);
});

test("what can't be loaded is not called empty, and where nobody may write there is no bar", async ({ phone }) => {
  await phone.fail("/api/v1/role/getCommentList", "garbage");
  await phone.open(await pageOf(phone, "陆景深"));
  await phone.see("出错了，请稍后再试");
  await phone.heal();
  await closeTip(phone);
  await phone.tap("点击重试");
  await phone.see("条评论");
  await phone.tap("回眸一顾，想看你的回复");
  await phone.module.locator("[contenteditable]").fill("今晚也来蹭饭吗");
  await phone.fail("/api/v1/role/getCommentList", "code");
  await phone.tap("发表");
  await phone.module.getByText("回眸一顾，想看你的回复").waitFor({ state: "detached" });
  expect.now(await phone.module.getByText("发表第一条评论").count()).toBe(0); // what is there stays
  await phone.heal();

  await phone.open(await pageOf(phone, "裴晏"));
  await phone.see("45条评论");
  await phone.fail("/api/v1/role/getCommentList", "code");
  for (let i = 0; i < 8; i++) await phone.drag({ from: { x: 200, y: 700 }, to: { x: 200, y: 100 } });
  await phone.see("出错了，请点击重试"); // there are more
  await phone.heal();

  await phone.open(await pageOf(phone, "无名剑客"));
  await phone.see("该书已下架，暂不支持展示评论");
  await phone.see("TA很神秘~");
  expect.now(await phone.module.getByText("回眸一顾，想看你的回复").count()).toBe(0);
});

test("what a reader likes of a character's comments goes with them", async ({ phone }) => {
  await phone.open(await pageOf(phone, "陆景深"));
  await closeTip(phone);
  const like = button(phone, /^点赞/).first();
  await phone.tap(like);
  await expect(() => like.getAttribute("aria-pressed")).toBe("true");
  await phone.host((host) => host.change("user", "guest"));
  await expect(() => like.getAttribute("aria-pressed")).toBe("false");
});
