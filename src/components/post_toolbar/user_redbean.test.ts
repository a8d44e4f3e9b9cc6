/*
 * Tests the giving of red beans against a made-up service under a fake clock. `send` is replaced:
 * `account` is the balance the service holds, `gifts` collects each gift sent, and `manner` and
 * `delay` set how requests fare. Before each test the reader starts afresh with 100 beans. The
 * last test plays random but repeatable sequences and compares both sides.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type HttpAnswer, HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { forgetReader } from "#core/user/reader.ts";
import { bookReceiver, userRedbean } from "./user_redbean.ts";

// Vitest lifts this above the imports, so `user_redbean.ts` already gets the reader who is logged
// in.
vi.mock("#core/user/user.ts", () => ({ isLogin: async () => true }));
vi.spyOn(Toast, "show").mockImplementation(() => {});

interface Gift {
  bookId: string;
  roleId: string;
  type: number;
  count: number;
}

/** How the service treats the next gifts, and how long it takes. */
let manner: "takes" | "loses" | "takes, but nobody hears" = "takes";
let delay = 100;
let account: number;
let gifts: Gift[];

const give = (bookId: string, roleId?: string) => userRedbean.give(bookReceiver(bookId, roleId));
const wait = (time: number) => new Promise((done) => setTimeout(done, time));
// `manner` and `delay` are read as the request starts, so a later change touches later requests
// alone. The work happens halfway through the delay, which leaves room for a gift to arrive
// between the reading of a balance and its answer.
vi.spyOn(dioManager.client, "send").mockImplementation(async ({ path, body }) => {
  const now = manner;
  const time = delay;
  if (path.endsWith("getUserRedBeanCount")) {
    await wait(time / 2);
    const data = { account, convert: { count: 1, popularity: 10 } };
    await wait(time / 2);
    return { data: { code: 0, data } } as HttpAnswer;
  }
  // Noted even if the gift is then lost, so `gifts` tells what was sent and `account` what was
  // taken.
  gifts.push(body as Gift);
  await wait(time / 2);
  if (now !== "loses") account -= (body as Gift).count;
  await wait(time / 2);
  // Both failures look alike to the caller, though in one of them the beans are gone.
  if (now !== "takes") throw new HttpError({} as never, new Error("broken"));
  return { data: { code: 0 } } as HttpAnswer;
});

// The fake clock comes first, since `load` waits on its timers. Awaiting `load` would hang, as
// time moves just by advancing; 200 ms cover its delay of 100.
beforeEach(async () => {
  vi.useFakeTimers();
  [manner, delay, account, gifts] = ["takes", 100, 100, []];
  forgetReader();
  void userRedbean.load();
  await vi.advanceTimersByTimeAsync(200);
});
afterEach(() => void vi.useRealTimers());

test("the taps of one combo are one gift, and each target gets its own", async () => {
  for (let i = 1; i <= 5; i++) {
    // The shown balance falls with each tap, before anything is sent.
    expect([give("1", "7"), userRedbean.count]).toEqual([i, 100 - i]);
    await vi.advanceTimersByTimeAsync(300);
  }
  expect(gifts).toEqual([]);
  expect([give("1"), give("1", "")]).toEqual([1, 1]); // the book, and a character without an id
  await vi.advanceTimersByTimeAsync(5000);
  expect(gifts).toEqual([
    { bookId: "1", roleId: "7", type: 2, count: 5 },
    { bookId: "1", roleId: "0", type: 1, count: 1 },
    { bookId: "1", roleId: "", type: 2, count: 1 },
  ]);
  // 5 + 1 + 1 beans are gone from 100.
  expect([userRedbean.count, account]).toEqual([93, 93]);
});

test("nothing is given that is not there", async () => {
  account = 1;
  forgetReader();
  // Nothing can be given until the balance is known again.
  expect(give("1")).toBe(0);
  void userRedbean.prepare();
  await vi.advanceTimersByTimeAsync(200);
  expect([give("1"), give("1")]).toEqual([1, 0]);
});

test("a gift that arrives while the balance is on its way is not shown as unspent", async () => {
  manner = "loses";
  give("1", "7");
  await vi.advanceTimersByTimeAsync(1000);
  give("1", "8"); // the first one fails and asks anew
  // A balance asked for from here on is read after 1500 ms and answered after 3000, while gifts
  // sent after the next step take 100.
  [manner, delay] = ["takes", 3000];
  await vi.advanceTimersByTimeAsync(500);
  delay = 100;
  await vi.advanceTimersByTimeAsync(10_000);
  // The lost bean came back, so one of the two is spent.
  expect([userRedbean.count, account]).toEqual([99, 99]);
});

test("a balance that a log-in has overtaken is asked for anew, and nobody pays for another's tap", async () => {
  forgetReader();
  // Not awaited yet: the reader has to change while the request is under way, and then the promise
  // gives false.
  const isSame = userRedbean.prepare();
  forgetReader();
  await vi.advanceTimersByTimeAsync(1000);
  expect([userRedbean.count, await isSame]).toEqual([100, false]);
});

/** The same numbers at each run. */
function dice(seed: number) {
  let state = seed;
  return (sides: number) => {
    // The product stays below 2 ** 53, so it is exact. The seed must not be 0, or the state would
    // stay 0. Seed 7919 gives 382258049, so `roll(30)` is 29 and the first account holds 49.
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

test("whatever happens, each bean goes to the one who was tapped or comes back", async () => {
  for (let seed = 1; seed <= 150; seed++) {
    const roll = dice(seed * 7919);
    // What each target should end up with, keyed like the gifts: "1/0" is book 1 itself, given
    // without a role.
    const tapped = new Map<string, number>();
    const count = (target: string, by: number) => tapped.set(target, (tapped.get(target) ?? 0) + by);
    [account, gifts] = [20 + roll(30), []];
    forgetReader();
    for (let step = 0; step < 60; step++) {
      const target = ["1/0", "1/7", "1/8", "2/7"][roll(4)]!;
      const [bookId = "", roleId] = target.split("/");
      const event = roll(20);
      // A tap that gives nothing falls through to the next branch and changes `manner`. Events 18
      // and 19 do nothing but let time pass.
      if (event < 12 && give(bookId, roleId === "0" ? undefined : roleId)) count(target, 1);
      else if (event < 14) manner = (["takes", "loses", "takes, but nobody hears"] as const)[roll(3)]!;
      else if (event < 15) delay = roll(6000);
      else if (event < 17) void userRedbean.prepare();
      else if (event === 17) {
        // Read before `forgetReader`, which drops the unsent combo; its beans are then no longer
        // expected.
        const { combo } = userRedbean;
        if (combo) count(combo.receiver.key, -combo.count); // never sent
        forgetReader();
      }
      // One step in ten may wait up to 9 seconds, the others less than one, so taps both join a
      // combo and miss it.
      await vi.advanceTimersByTimeAsync(roll(10) ? roll(900) : roll(9000));
    }
    await vi.advanceTimersByTimeAsync(60_000);
    const received = new Map<string, number>();
    for (const { bookId, roleId, count } of gifts)
      received.set(`${bookId}/${roleId}`, (received.get(`${bookId}/${roleId}`) ?? 0) + count);
    // Targets whose beans were all withdrawn stand at 0 and are left out, as no gift names them.
    // Lost gifts count too, so a bean sent twice would show.
    expect([...received].sort(), `seed ${seed}`).toEqual([...tapped].filter(([, count]) => count).sort());
    const shown = userRedbean.count;
    void userRedbean.load();
    await vi.advanceTimersByTimeAsync(20_000);
    expect(userRedbean.count, `seed ${seed}`).toBe(account);
    // A shown 0 is not compared.
    if (shown) expect(shown, `seed ${seed}`).toBe(account); // also before anybody asked again
  }
}, 60_000); // some hundred thousand steps, on a busy machine
