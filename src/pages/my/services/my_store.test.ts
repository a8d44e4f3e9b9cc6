import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { badgeStore } from "#components/badge/store/badge.ts";
import { hibridge } from "#core/channels/channels.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { forgetReader } from "#core/user/reader.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { myStore } from "./my_store.ts";

const host = connectTestHost();
host.handle("app.channel", () => true);
let reader = "10001";
host.handle("zq_data", () => reader);
const told: string[] = [];
host.handle("com.kostra.hibridge", (_method, { url }) => ({ code: told.push(url) && 0 }));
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
  forgetReader();
  expect(dots()).toEqual([false, false]); // also where nobody can be asked about the next one
});

test("whom the service has forgotten is logged out, but nobody by an answer to the guest before", async () => {
  user.isLogin = false;
  for (const [id, times] of [
    ["0", 0],
    ["10001", 1],
  ] as const) {
    reader = id; // the app already says that somebody is logged in
    await myStore.load();
    await hibridge.invoke("/user/useragent"); // the app has heard all that came before
    expect(told.filter((url) => url === "/user/logout")).toHaveLength(times);
  }
});
