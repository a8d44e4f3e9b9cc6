/*
 * Writes, answers, likes, deletes and reports comments, and checks that the lists and counts
 * follow. `write` expects that something has just opened a text box, and `hold` presses on the
 * middle of an element to bring up its menu. `row` finds a comment by its text, which is why the
 * tests use sentences of their own. Answers that get lost on their way are tried for writing as
 * well as for deleting.
 */
import type { Locator } from "playwright-core";
import { expect, type Phone, test } from "./phone.ts";

/**
 * A locator is looked up anew whenever it is used, so a row kept in a variable follows its list
 * through later changes.
 */
const row = (phone: Phone, text: string) => phone.module.getByRole("article").filter({ hasText: text });
/** The page in front, as those below keep their texts. */
const count = (phone: Phone, replies: number) => phone.see(`评论回复(${replies})`);

async function write(phone: Phone, text: string) {
  // The keyboard types into whatever has the focus, so the box must be there first.
  await phone.module.getByRole("textbox").waitFor();
  await phone.page.keyboard.type(text);
  await phone.tap("发表");
}

async function hold(phone: Phone, target: Locator) {
  // The box is measured once, so the element must have stopped moving. At x 20 with a width of
  // 100, the finger goes down at 70.
  await phone.rest();
  const { x, y, width, height } = (await target.boundingBox())!;
  await phone.hold({ x: x + width / 2, y: y + height / 2 });
}

test("a review is written, answered, liked and deleted, and the list below it follows", async ({ phone }) => {
  await phone.open("/book/5/comments");
  await phone.tap("发表评论");
  await write(phone, "读到凌晨四点半");
  await phone.see("发表成功");
  const review = row(phone, "读到凌晨四点半");
  await expect(() => review.innerText()).toContain("林小满");

  await phone.tap(review.getByText("读到凌晨四点半"));
  await count(phone, 0);
  await phone.tap("回复评论");
  await write(phone, "因为风太大了");
  await count(phone, 1);
  await phone.tap("回复评论");
  await write(phone, "后来又亮了呀");
  await count(phone, 2);
  await phone.rest();
  // This like goes to the review itself, as its row in the list shows below.
  await phone.tap(phone.module.getByRole("button", { name: "点赞" }).last());
  await hold(phone, phone.module.getByText("后来又亮了呀"));
  await phone.tap("删除");
  await count(phone, 1);
  await phone.tap("返回");
  await phone.rest();
  await expect(() => review.innerText()).toMatch(/1\s+1$/); // one answer, one like

  await phone.tap(review.getByText("读到凌晨四点半"));
  await count(phone, 1);
  await phone.tap("更多");
  await phone.tap("删除");
  await phone.see("其他回复也会被删除");
  await phone.tap("删除");
  await phone.see("删除成功");
  await expect(() => review.count()).toBe(0);
  // Deleting the review has also closed its page, which leaves the list alone.
  await expect(async () => (await phone.pages()).length).toBe(1);
});

test("whoever gets no answer finds what they have written, and what they have deleted is gone", async ({ phone }) => {
  await phone.open("/book/5/comments");
  await phone.fail("/api/v3/comment/addComment", "lost");
  await phone.tap("发表评论");
  await write(phone, "信号只有一格");
  await phone.see("未收到回应，可能已发出，请先查看");
  await phone.tap("取消");
  await phone.tap("信号只有一格");
  await phone.fail("/api/v1/comment/deleteComment", "lost");
  // The same taps twice: the first time the answer is lost and the reader is told of an error,
  // then the network is healed and the second try must report success.
  for (const said of ["出错了，请稍后重试", "删除成功"]) {
    await phone.tap("更多");
    await phone.tap("删除");
    await phone.see("其他回复也会被删除");
    await phone.tap("删除");
    await phone.see(said);
    await phone.heal();
  }
  await expect(() => row(phone, "信号只有一格").count()).toBe(0);
});

test("what is said of a chapter is answered in place, and somebody else's words are reported", async ({ phone }) => {
  await phone.open("/book/1/1/comment");
  await phone.tap("回眸一顾，想看你的回复");
  await write(phone, "第一次来");
  const own = row(phone, "第一次来");
  await own.first().waitFor();
  await phone.module.getByRole("tab", { name: "最新", selected: true }).waitFor();
  await phone.tap(own.getByText("第一次来"));
  await write(phone, "自己顶一下");
  await expect(() => own.innerText()).toContain("自己顶一下");

  await phone.tap("推荐");
  await phone.rest();
  await hold(phone, phone.module.getByRole("article").nth(1).getByRole("link").first());
  await phone.tap("举报");
  await expect(async () => (await phone.asked("h5/report")).length).toBe(1);
});

test("the app lets readers write of a book, and then choose a gift for it", async ({ phone }) => {
  await phone.open();
  await phone.host((host) => host.open("/modal/book/5/comments/send"));
  await write(phone, "违禁词，谁都不许看");
  await phone.see("内容含敏感词，审核中");
  // `fill` replaces what is in the box, where `write` would type on to the refused words.
  await phone.module.getByRole("textbox").fill("现在谁都可以看了");
  await phone.tap("发表");
  await phone.see("本章说");
  // The list of comments has taken the place of the sheet, and does not lie on top of it.
  await expect(() => phone.pages()).toEqual(["/book/5/comments"]);
  await phone.tap("送出了一束花");
  await phone.tap("我也要送礼");
  await expect(() => phone.host((host) => host.front.url)).toBe("/gifts/5");
});
