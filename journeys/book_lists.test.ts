/*
 * Plays whole journeys with book lists in the phone: founding, filling, editing and deleting one,
 * visiting another reader's, and founding one from the app's page of a book. Steps build on what
 * earlier steps of the same test have saved, so their order matters. Pages below the front one
 * stay in the document, which is why the helpers take the last match or only visible text.
 */
import { expect, type Phone, test } from "./phone.ts";

/**
 * The front page's field comes last in the document, so `last` passes over a field of the same
 * name on a page below.
 */
const field = (phone: Phone, name: string) => phone.module.getByRole("textbox", { name }).last();
/** What the page in front says of it; pages below keep their texts. */
const shown = (phone: Phone, text: string | RegExp) => phone.module.getByText(text).filter({ visible: true });

/**
 * The name has to match exactly: a looser match for "编辑" would also find "编辑《一品仵作》的推荐语".
 */
async function choose(phone: Phone, action: string) {
  await phone.tap("更多");
  await phone.tap(phone.module.getByRole("button", { name: action, exact: true }).last());
}

/** How far the list in front is scrolled. */
const place = (phone: Phone) =>
  phone.module.evaluate((body) => Math.max(...[...body.querySelectorAll("*")].map(({ scrollTop }) => scrollTop)));

/** Writes of the book that was picked, and returns to the list. */
async function say(phone: Phone, words: string) {
  // The list's name is fixed here, so this helper works only while the list is still called
  // "灯下的书".
  await phone.see("添加至书单：灯下的书");
  await field(phone, "作品推荐语").fill(words);
  await phone.tap("提交");
  await phone.see("加入成功");
  await phone.see(words);
}

test("a reader founds a list, fills it from shelf and search, changes their words, and deletes it", async ({
  phone,
}) => {
  await phone.open("/my/booklist");
  await phone.tap("创建书单");
  // One character is too short for a name, but the empty recommendation is reported first. Only
  // when that is filled in does the second attempt bring up the rule about the name, so both
  // messages get tested.
  await field(phone, "书单名称").fill("灯");
  await phone.tap("提交");
  await phone.see("推荐语不能为空");
  await field(phone, "书单推荐语").fill("适合下雨天，一盏灯，一杯茶。");
  await phone.tap("提交");
  await phone.see("书单名至少2个字哦");
  await field(phone, "书单名称").fill("灯下的书");
  await phone.tap("提交");
  await phone.see("暂无书籍");

  await phone.tap("加书");
  await phone.see("或从书架添加");
  // Climbs two levels from the heading to the block that also holds the shelf's books; a change in
  // that nesting breaks the step.
  const onShelf = phone.module.locator("h2", { hasText: "或从书架添加" }).locator("xpath=../..");
  await phone.tap(onShelf.getByRole("button").first());
  await say(phone, "从书架上拿下来的第一本");
  await phone.tap("加书");
  await phone.module.getByRole("searchbox").last().fill("一品仵作");
  await phone.module.getByRole("searchbox").last().press("Enter");
  await phone.tap(phone.module.getByRole("link", { name: "一品仵作" }).last());
  await say(phone, "验尸不怕，唯独怕黑");
  await expect(() => shown(phone, "本书").last().innerText()).toBe("2本书");
  // Just the reader's lists and the new list remain: the form, the picker and the pages for the
  // recommendation have left the stack.
  await expect(() => phone.pages()).toHaveLength(2);

  await phone.tap("编辑《一品仵作》的推荐语");
  await phone.see("编辑作品");
  // The form has to open with the words saved before, not empty.
  await expect(() => field(phone, "作品推荐语").inputValue()).toBe("验尸不怕，唯独怕黑");
  await field(phone, "作品推荐语").fill("提灯的人也怕黑");
  await phone.tap("提交");
  await phone.see("提灯的人也怕黑");
  await phone.tap("删除《一品仵作》");
  await phone.tap("删除");
  await phone.see("删除成功");
  // Counts only visible texts, since a page below may still hold the old words.
  await expect(() => shown(phone, "提灯的人也怕黑").count()).toBe(0);
  await expect(() => shown(phone, "本书").last().innerText()).toBe("1本书");

  await choose(phone, "编辑");
  await expect(() => field(phone, "书单名称").inputValue()).toBe("灯下的书");
  // These characters have a meaning in addresses: unescaped, "&" and "=" would split the name, and
  // "%" and "+" would be decoded. Reopening the form shows that the name survives the round trip.
  await field(phone, "书单名称").fill("A&B=C 50%+1");
  await phone.tap("提交");
  await phone.see("A&B=C 50%+1");
  await choose(phone, "编辑");
  await expect(() => field(phone, "书单名称").inputValue()).toBe("A&B=C 50%+1");
  await phone.tap("返回");
  // The first return leaves the form, the second the list. Without a pause the second tap could
  // meet a page that is still moving.
  await phone.rest();
  await phone.tap("返回");
  await phone.rest();

  await phone.tap("批量管理");
  await phone.tap(phone.module.getByRole("button", { name: "A&B=C 50%+1" }));
  await phone.tap("删除");
  await phone.see("删除选中的1个书单吗");
  await phone.tap("删除");
  await phone.see("删除成功");
  await expect(() => shown(phone, "A&B=C 50%+1").count()).toBe(0);
  // Another list is still there, so the deletion took only the chosen one.
  await phone.see("我的三百本");
});

test("a visitor likes a book, shelves it, says something, collects the list and keeps their place in it", async ({
  phone,
}) => {
  await phone.open("/booklist/300");
  await phone.tap(phone.module.getByRole("button", { name: /^点赞/ }).first());
  // The button's name turns into its opposite once the like has counted, which makes it the sign
  // to wait for.
  await phone.module.getByRole("button", { name: /^取消点赞/ }).waitFor();
  await phone.tap("加入书架");
  await phone.see("加入书架成功");
  await phone.tap(phone.module.getByRole("button", { name: /^收藏/ }));
  await phone.see("收藏成功");
  await phone.module.getByRole("button", { name: /^取消收藏/ }).waitFor();

  const beans = phone.module.getByRole("button", { name: /^送红豆 \d+$/ });
  // The visible text has to be the bare number, although the button's accessible name has words
  // before it; otherwise this gives NaN.
  const given = Number((await beans.innerText()).trim());
  await phone.tap(beans);
  await phone.see("剩余：36颗红豆");
  // The first tap only opened the panel, with 36 beans left. Three taps here leave 33, and the
  // list's count rises by the same three.
  for (let tap = 0; tap < 3; tap++) await phone.tap("送本书单红豆");
  await phone.see("剩余：33颗红豆");
  await phone.see("x3");
  await phone.tap("关闭"); // the gift goes out all the same, as one
  await expect(() => beans.innerText()).toContain(String(given + 3));

  for (let swipe = 0; swipe < 8; swipe++)
    await phone.drag({ from: { x: 200, y: 700 }, to: { x: 200, y: 100 }, time: 60 });
  // Remembers the depth after eight swipes, to compare it after the visit to the comments. The
  // check for more than 2000 makes sure that there is a place to lose.
  const before = await place(phone);
  expect.now(before).toBeGreaterThan(2000);
  await phone.tap("评论 120");
  await phone.see("评论(120)");
  await phone.tap("发表评论");
  await phone.module.getByRole("textbox").last().waitFor();
  await phone.page.keyboard.type("三百本我也想读完");
  await phone.tap("发表");
  await phone.see("回复成功");
  // The new comment raises the count from 120 to 121, here and later on the button of the list
  // below.
  await phone.see("评论(121)");
  await phone.see("三百本我也想读完");
  await phone.tap("返回");
  await phone.rest();
  await phone.module.getByRole("button", { name: "评论 121" }).waitFor();
  // A few pixels of difference are allowed, as the layout may shift slightly.
  await expect(async () => Math.abs((await place(phone)) - before)).toBeLessThan(10);

  await choose(phone, "分享");
  await phone.see("分享成功");
  const [share] = await phone.asked("/share/booklist");
  // The base lets a relative address be parsed too; an absolute one ignores it. Reading the
  // parameter also decodes the title.
  expect.now(new URL(share!.data.url, "app://x").searchParams.get("title")).toBe("给你安利《三百本书的墙》");

  await phone.open("/my/booklist");
  await phone.tap("我收藏的");
  await phone.see("三百本书的墙");
});

test("the app's page of a book founds a list with it, and is there again afterwards", async ({ phone }) => {
  const screen = () => phone.host((host) => host.front.url);
  await phone.open("/_main");
  // The book's page is opened first so that it lies under the form. Once the book is added, the
  // front has to be "/book/5" again, without the list's own pages.
  await phone.host((host) => host.open("/book/5"));
  await phone.host((host) => host.open("/booklist/create?bookId=5"));
  await field(phone, "书单名称").fill("从这本开始");
  await field(phone, "书单推荐语").fill("先放一本，慢慢来。");
  await phone.tap("提交");
  await phone.see("添加作品");
  await field(phone, "作品推荐语").fill("一切从它开始");
  await phone.tap("提交");
  await phone.see("加入成功");
  await expect(screen).toBe("/book/5");
  await phone.open("/my/booklist");
  await phone.tap("从这本开始");
  await phone.see("一切从它开始");

  await phone.open("/booklistSquare");
  await phone.tap("从这本开始");
  await choose(phone, "删除");
  // The first "删除" was the menu's entry; this one confirms it in the dialog, which comes later in
  // the document.
  await phone.tap(phone.module.getByRole("button", { name: "删除", exact: true }).last());
  await phone.see("删除成功");
  await phone.see("最新书单");
  // The square is loaded already, so the deleted list has to vanish from what it shows.
  await expect(() => shown(phone, "从这本开始").count()).toBe(0);
});
