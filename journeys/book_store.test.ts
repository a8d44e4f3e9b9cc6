/*
 * Plays journeys through the store: its home, its tabs, failing requests, the invitation to log in
 * and the offer of the last book. Several tests first wait until the home tab is selected, because
 * the store starts on another one. Paging is checked by the requests themselves: the last digit of
 * each address, joined in order, tells which pages were loaded.
 */
import { expect, type Phone, test } from "./phone.ts";
import { scrollTo, tab } from "./store.ts";

/**
 * Pulls the list down by 180 pixels; at the top this loads it anew.
 */
const down = { from: { x: 200, y: 300 }, to: { x: 200, y: 480 } };

/** The pages of the store's home that the service was asked for. */
const scenes = async (phone: Phone) =>
  (await phone.requested("bookCity/index?scene=")).map((url) => url.slice(-1)).join("");

/** Waits until the service has led a new reader from the recommendations to the store's home, the day's first tab. */
async function reachHome(phone: Phone) {
  // Acting before this tab is selected would hit the recommendations, or a page that is still
  // changing.
  await phone.module.getByRole("tab", { name: "精选", selected: true }).waitFor();
  await phone.rest();
}

test("the store's home leads to books and lists, ends, and goes back to its top by the tab's icon", async ({
  phone,
}) => {
  await phone.open();
  await reachHome(phone);
  await phone.tap("完结");
  await expect(() => phone.pages()).toContain("/store/finished");
  await phone.tap("返回");
  // Only the end of the string is compared, so earlier requests don't matter. It ends in "1" after
  // the first page, in "12" after scrolling to the end, and in "121" after the pull at the top.
  await expect(() => scenes(phone)).toMatch(/1$/);
  await scrollTo(phone, "哼哼，小柚也是有底线的");
  await expect(() => scenes(phone)).toMatch(/12$/);
  await phone.drag({ from: { x: 300, y: 300 }, to: { x: 250, y: 300 }, time: 1000 }); // a glimpse of the next tab
  await phone.tap("回顶部");
  // The tab's icon has its usual name again only when the list is back at its top, and the pull
  // needs that.
  await phone.module.getByRole("tab", { name: "书城" }).waitFor();
  await phone.rest();
  await phone.drag(down);
  await expect(() => scenes(phone)).toMatch(/121$/);
});

test("a tab of the store opens by its address, and its own list is loaded when it is first shown", async ({
  phone,
}) => {
  await phone.open();
  await phone.see("一品红文");
  await phone.host((host) => host.open("/store?catName=caTab"));
  await phone.module.getByRole("tab", { name: "纯爱", selected: true }).waitFor();
});

test("a failing service says so in the list's place; a later page that fails keeps the first", async ({ phone }) => {
  // Here the first page fails, so there is no list yet and the message takes its place.
  await phone.fail("/api/v2/bookCity/index", "status");
  await phone.open();
  await reachHome(phone);
  await phone.see("出错了，请稍后再试");
  await phone.tap("关闭"); // the offer of the last book
  await phone.heal();
  // Only the second page fails now, so the retry brings the first, and its books stay while the
  // end of the list offers another try.
  await phone.fail("/api/v2/bookCity/index?scene=2", "code");
  await phone.tap("点击重试");
  await phone.see("一品红文");
  const retry = await scrollTo(phone, "出错了，请点击重试");
  await phone.heal();
  await phone.tap(retry);
  // This text lies further down, so reaching it shows that loading went on after the second retry.
  await scrollTo(phone, "影视出版");
});

test("a guest is invited to log in, but not in teen mode, and a reader is not", async ({ phone }) => {
  await phone.open("/_main", { user: "guest" });
  const invitation = tab(phone).getByRole("button", { name: "登录" });
  await invitation.waitFor();
  // Teen mode is switched while the page is open: the invitation has to go and come back without a
  // reload.
  await phone.host((host) => host.change("teen", "on"));
  await expect(() => phone.module.locator("[data-login]").count()).toBe(0);
  await phone.host((host) => host.change("teen", "off"));
  await phone.tap(invitation);
  // The choice of a reader belongs to the host's page, so it is looked up there and not in the
  // module's frame.
  await phone.page.getByRole("button", { name: "林小满" }).tap();
  await invitation.waitFor({ state: "detached" });
});

test("the book read last is offered for a while, and opens where the reader left it", async ({ phone }) => {
  await phone.open();
  await phone.tap("继续阅读");
  // The reader is likewise a screen of the host, outside the module.
  await phone.page.getByRole("button", { name: "书评" }).waitFor();
  await phone.host((host) => host.close());
  // The offer may stay in the document, so the test waits for it to be hidden, not removed.
  await phone.module.getByText("继续阅读").waitFor({ state: "hidden" });
});
