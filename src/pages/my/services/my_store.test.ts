import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { badgeStore } from "#components/badge/store/badge.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { myStore } from "./my_store.ts";

const host = connectTestHost();
host.handle("app.channel", () => true);
host.handle("zq_data", () => "10001");
const user = { isLogin: true, messageIsRed: true, checkInIsRed: true };
const offers = { friendInviteInfo: {}, welfareMemberInfo: {}, superMemberInfo: {} };
vi.spyOn(dioManager.client, "send").mockImplementation(
  async () => ({ data: { code: 0, data: { ...user, ...offers } } }) as never,
);

test("a dot that was followed stays out until the service is asked again", async () => {
  const dots = () => ["messageIsRed", "checkInIsRed"].map((dot) => badgeStore.showBadge(dot));
  await myStore.load();
  expect(dots()).toEqual([true, true]);
  const load = myStore.load();
  myStore.followDot("messageIsRed"); // while the answer of before is on its way
  await load;
  expect(dots()).toEqual([false, true]);
  await myStore.load();
  expect(dots()).toEqual([true, true]);
});
