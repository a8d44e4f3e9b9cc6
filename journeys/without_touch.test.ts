/*
 * Audits one screen after another with axe-core and expects an empty list of complaints, then
 * opens a book with Enter alone. `obstacles` runs the audit in the module's own document and
 * returns plain strings. `lookThrough` feeds it a table of pages, while the other tests reach
 * their screens by taps and typing. An audit sees only what is in the document at that moment, so
 * texts are waited for first.
 */
import axe from "axe-core";
import { expect, type Phone, test } from "./phone.ts";
import { tab } from "./store.ts";

/** What a keyboard or a screen reader stumbles over on the screen. The themes' own colours are not up for discussion. */
async function obstacles({ module }: Phone) {
  // Sets the global `axe` in the module's window, which the next step reads. Repeated on each
  // call, because a newly loaded document lacks it.
  await module.evaluate(axe.source);
  // This function runs in the browser and cannot reach the import above; only plain data comes
  // back from it.
  return module.evaluate(async ({ ownerDocument }) => {
    const { axe } = ownerDocument.defaultView as unknown as { axe: typeof import("axe-core") };
    const rules = { "color-contrast": { enabled: false } };
    // `resultTypes` spares axe the full node lists of checks that passed; violations stay
    // complete.
    const { violations } = await axe.run(ownerDocument, { rules, resultTypes: ["violations"] });
    // One line for each element: a rule broken by three elements gives three lines.
    return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html.slice(0, 200)}`));
  });
}

/** Opens pages over each other, each of which is there when it shows its text. What they do, no theme changes. */
async function lookThrough(phone: Phone, pages: Record<string, string>) {
  await phone.open("/velt/demo?section=toasts");
  // Entries come in the order they are written, so the table's last page is on top when this
  // returns.
  for (const [page, text] of Object.entries(pages)) {
    // `void` drops what `open` returns; waiting for the page is left to `see`.
    await phone.host((host, page) => void host.open(page), page);
    await phone.see(text);
    await phone.rest();
    // All pages share this line, so the message tells which of them failed.
    await expect(() => obstacles(phone), { message: page }).toEqual([]);
  }
}

/** The whole page is looked through several times. */
const timeout = 60_000;

test("nothing stands in the way in the store", { timeout }, async ({ phone }) => {
  await phone.open("/_main");
  await phone.see("一品红文");
  await phone.open("/_main"); // now with the membership's tab
  for (const [label, text] of Object.entries({
    精选: "一品红文",
    会员: "会员都在读",
    言情: "主编力荐",
    纯爱: "主编力荐",
  })) {
    await phone.tap(phone.module.getByRole("tab", { name: label, exact: true }));
    // Two tabs wait for the same text, so it is sought within `tab(phone)`. Without `first`,
    // several matches would be an error.
    await tab(phone).getByText(text).first().waitFor();
    await phone.rest();
    await expect(() => obstacles(phone)).toEqual([]);
  }
});

test("nothing stands in the way on the shelf", { timeout }, async ({ phone }) => {
  phone.page.context().setDefaultTimeout(20_000); // the database is new, and waits for the disk
  await phone.open("/bookshelf");
  await phone.see("未读过");
  await phone.rest();
  await expect(() => obstacles(phone)).toEqual([]);
  await phone.tap(phone.module.getByRole("img", { name: "书架选项" }));
  await phone.tap("批量管理");
  await phone.rest();
  await expect(() => obstacles(phone)).toEqual([]);
});

test("nothing stands in the way of a search", { timeout }, async ({ phone }) => {
  // A locator looks for its element only when used, so it can be made before the page is open.
  const field = phone.module.getByRole("searchbox");
  await phone.open("/search");
  await phone.see("热门搜索");
  await expect(() => obstacles(phone)).toEqual([]);
  await field.fill("全部");
  await phone.see("兑换码");
  await expect(() => obstacles(phone)).toEqual([]);
  await field.press("Enter");
  await phone.see("相关搜索");
  await phone.rest();
  await expect(() => obstacles(phone)).toEqual([]);
  await phone.tap("筛选");
  await expect(() => obstacles(phone)).toEqual([]);
});

test("nothing stands in the way on the pages of people", { timeout }, async ({ phone }) => {
  await lookThrough(phone, {
    "/person/20011": "作品详情",
    "/person/20011/badge": "嗜书如命",
    "/person/20011/bookshelf": "云端葬礼",
    "/author/700000008838476409": "全部作品",
    "/my/comments": "查看全部心情记录",
  });
});

test("nothing stands in the way on the pages of characters", { timeout }, async ({ phone }) => {
  await lookThrough(phone, {
    "/role/rank/1": "陆景深",
    "/role/800000004480977989?showBook=1": "角色有声",
    "/role/800000004480977989/fans": "粉丝值",
    "/book/28483693/fanslevel": "当前粉丝值",
  });
});

test("nothing stands in the way of book lists", { timeout }, async ({ phone }) => {
  await lookThrough(phone, {
    "/booklistSquare": "书单红豆榜",
    "/booklist/rank": "总榜",
    "/booklist/300": "加入书架",
    "/booklist/310": "加书",
    "/booklist/create": "书单推荐语",
    "/my/booklist": "我的三百本",
  });
  // Works on `/my/booklist`, the last page of the table; another entry after it would break this
  // step.
  await phone.tap("批量管理");
  await expect(() => obstacles(phone)).toEqual([]);
});

test("nothing stands in the way in the decoration shop", { timeout }, async ({ phone }) => {
  await lookThrough(phone, {
    "/decorate": "热门推荐",
    "/decorate?tab=pendant": "展开全部",
    "/decorate/preview?type=theme&id=802": "立即购买",
    "/decorate/emojiPreview?packageId=1001": "催更",
    "/my/decorate?tab=reader": "默认背景",
  });
});

test("nothing stands in the way in the gallery", { timeout }, async ({ phone }) => {
  await phone.open("/velt/demo?section=");
  // Being in the document is enough here; by default `waitFor` would want the text visible.
  await phone.module.getByText("红楼梦").first().waitFor({ state: "attached" });
  await phone.rest();
  await expect(() => obstacles(phone)).toEqual([]);
});

test("a book is opened by a key", async ({ phone }) => {
  await phone.open("/velt/demo?section=book_items");
  // `press` focuses the link itself, so this shows that Enter follows it, not that Tab reaches it.
  await phone.module.getByRole("link", { name: "红楼梦" }).press("Enter");
  await expect(() => phone.host((host) => host.front.url)).toMatch(/^\/book\/\d+/);
});
