/*
 * Drives the one shared purse with fake timers and a faked client, which lowers `account` as the
 * service would and collects the bodies of gifts. Before each test the reader is forgotten and 100
 * beans are loaded, so that no gift or count carries over.
 */
import { runInAction } from "mobx";
import { beforeEach, expect, test, vi } from "vitest";
import { type HttpAnswer, HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { forgetReader } from "#core/user/reader.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { purse } from "./purse.ts";
import { bookReceiver } from "./receiver.ts";

// Without a login the purse would take the balance as 0 and not ask for it.
vi.mock("#core/user/user.ts", () => ({ isLogin: async () => true }));
const told = vi.spyOn(Toast, "show").mockImplementation(() => {});

let account: number;
let isLost: boolean;
let gifts: unknown[];
vi.spyOn(dioManager.client, "send").mockImplementation(async ({ path, body }) => {
  if (path.endsWith("getUserRedBeanCount")) return { data: { code: 0, data: { account, convert: {} } } } as HttpAnswer;
  gifts.push(body);
  // Comes after the body is noted and before `account` shrinks: the gift went out, but its beans
  // were not taken.
  if (isLost) throw new HttpError({} as never, new Error("broken"));
  account -= (body as { count: number }).count;
  return { data: { code: 0 } } as HttpAnswer;
});

/** Gives how many it makes in a row, and how many are left. */
const give = (bookId: string, roleId?: string) => [purse.take(bookReceiver(bookId, roleId))?.count, purse.count];

beforeEach(async () => {
  vi.useFakeTimers();
  [account, isLost, gifts] = [100, false, []];
  forgetReader();
  await purse.load();
});

test("the taps of one combo are one gift, and each receiver gets their own", async () => {
  for (let i = 1; i <= 5; i++) {
    expect(give("1", "7")).toEqual([i, 100 - i]);
    // Each tap starts the 1750 ms anew, so pauses of 1700 keep all five in one gift.
    await vi.advanceTimersByTimeAsync(1700);
  }
  expect(gifts).toEqual([]);
  // A new key sends the gift before it at once. "1/0" and "1/" differ, so these are two gifts: 100
  // - 5 - 1 = 94, then 93.
  expect([give("1"), give("1", "")]).toEqual([
    [1, 94],
    [1, 93], // a character without an id
  ]);
  await vi.advanceTimersByTimeAsync(1750);
  expect(gifts).toEqual([
    { bookId: "1", roleId: "7", type: 2, count: 5 },
    { bookId: "1", roleId: "0", type: 1, count: 1 },
    { bookId: "1", roleId: "", type: 2, count: 1 },
  ]);
  expect([purse.count, account]).toEqual([93, 93]);
});

test("nothing is given that is not there, and what fails comes back with a word", async () => {
  account = 1;
  await purse.load();
  isLost = true;
  expect([give("1"), give("1")]).toEqual([
    [1, 0],
    [undefined, 0],
  ]);
  await vi.advanceTimersByTimeAsync(1750);
  // The failure makes the purse ask again, and the service still has 1.
  expect([purse.count, told.mock.lastCall]).toEqual([1, ["出错了，请稍后重试"]]);
});

test("what has been tapped goes out when the app goes to the back, where no timer runs", () => {
  give("1");
  runInAction(() => lifecycle.set("paused"));
  // No time has passed since the tap: leaving "resumed" is enough to send it.
  expect(gifts).toHaveLength(1);
  runInAction(() => lifecycle.set("resumed"));
});
