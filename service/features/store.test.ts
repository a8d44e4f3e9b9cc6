/*
 * Tests the store by calling the operations of its features directly, without a server. Users and
 * their balances live in shared module state, so steps within a test build on one another and a
 * purchase stays made.
 */
import { expect, test } from "vitest";
import type { Call, Feature } from "../feature.ts";
import { userOf } from "../users.ts";
import purchases from "./purchases.ts";
import ranks from "./ranks.ts";
import tags from "./tags.ts";

/** Calls an operation of a feature as the given user. */
function ask(feature: Feature, name: string, call: Partial<Call> = {}, user = "10001") {
  // `call` is spread last and can replace any default, even the user.
  return feature[name as keyof Feature]!({ query: {}, body: {}, user: userOf(user), ...call }) as any;
}

test("a purchase lowers the balance once, and needs an account with enough coins", async () => {
  const info = { query: { bookId: "1" } };
  // Returns a function rather than buying at once, because `toThrow` has to make the call itself.
  const buy = (user: string) => () =>
    ask(purchases, "POST /api/v2/bookCity/buyDiscountBook", { body: info.query }, user);
  // Price and balance are read before the purchase, as the later checks are measured against them.
  const { bookPrice, balance } = ask(purchases, "GET /api/v2/bookCity/getDiscountBookInfo", info);
  expect(await buy("10001")().json()).toMatchObject({ code: 0, msg: "购买成功，开始阅读吧" });
  expect(ask(purchases, "GET /api/v2/bookCity/getDiscountBookInfo", info).balance).toBe(balance - bookPrice);
  expect(buy("10001")).toThrow("已经购买过");
  // One coin short is the tightest case: at a price of 30 the balance would be 29.
  userOf("10009").balance = bookPrice - 1;
  expect(buy("10009")).toThrow("余额不足");
  expect(buy("")).toThrow("请先登录");
});

test("the filters of a tag narrow its books down, and its pages hold each book once", () => {
  const list = (query: Call["query"]) => ask(tags, "GET /api/v2/tag/list", { query: { tagId: "10304", ...query } });
  const all = list({});
  const finished = list({ finishOrVip: "2" });
  expect(finished.total).toBeLessThan(all.total);
  expect(finished.items.every((book: any) => book.bookStatusStr === "完结")).toBe(true);
  const ids = new Set<string>();
  // Walks the pages until one says it is the last. The set drops repeats, so a book shown twice in
  // place of another would leave it smaller than `total`.
  for (let pageIndex = 1, isLast = 0; !isLast; pageIndex++) {
    const page = list({ pageIndex: String(pageIndex) });
    for (const { bookId } of page.items) ids.add(bookId);
    isLast = page.isLast;
  }
  expect(ids.size).toBe(all.total);
});

test("a rank orders its books anew for each period, month and tag", () => {
  const first = (query: Call["query"]) => {
    const rank = { rankId: "Month_Ticket", rankPeriod: "3", tagId: "-1", ...query };
    return ask(ranks, "GET /api/v3/rank/getAllRankList", { query: rank }).items.map((book: any) => book.bookId);
  };
  const now = first({});
  // Asking twice must give the same order; otherwise the differences below would prove nothing.
  // Each case there changes a single parameter.
  expect(first({})).toEqual(now);
  for (const other of [{ rankPeriod: "2" }, { monthId: "202611" }, { tagId: "-10305" }])
    expect(first(other)).not.toEqual(now);
});
