/*
 * Checks buying by calling the route handlers directly, without a server. The steps share one user
 * and build on each other.
 */
import { expect, test } from "vitest";
import { userOf } from "../users.ts";
import decoration from "./decoration.ts";

const user = userOf("10021");
const call = (name: keyof typeof decoration, body = {}) => (decoration[name] as any)({ body, user, query: {} });
const frames = () =>
  call("GET /api/v1/decoration/pendantInfo").recommendInfo.items as { id: string; status: number; priceList: any[] }[];

test("what a user buys costs them its price, is theirs and worn; a price that has changed is not paid", () => {
  const { id, priceList } = frames().find(({ status }) => status === 0)!;
  const { priceId, count } = priceList[0];
  const before = user.balance + user.iosBalance;
  // One more digit makes an id that matches no current price, as an outdated one would. The
  // balance compared below shows that nothing was paid.
  expect(() => call("POST /api/v1/decoration/buy", { type: 1, id, priceId: `${priceId}1` })).toThrow("价格有变化");
  call("POST /api/v1/decoration/buy", { type: 1, id, priceId });
  expect(user.balance + user.iosBalance).toBe(before - count);
  expect(frames().find((frame) => frame.id === id)?.status).toBe(2);
  // With both balances empty, the same valid purchase gets as far as paying and fails there.
  user.balance = 0;
  user.iosBalance = 0;
  expect(() => call("POST /api/v1/decoration/buy", { type: 1, id, priceId })).toThrow("余额不足");
});
