/*
 * Checks what a switch shows and which requests it sends when taps, answers, failures and a change
 * of reader cross. The tests end the requests by hand, or let `send` itself bring in what happens
 * meanwhile.
 */
import { expect, test, vi } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { Wish } from "./wish.ts";

function fixture() {
  const shown: boolean[] = [];
  const requests: { isOn: boolean; done(): void; fail(error: Error): void }[] = [];
  const wish = new Wish(false, (isOn) => shown.push(isOn));
  // A tap wants the opposite of what was shown last; before anything was shown, that is on.
  const turn = () => {
    const send = (isOn: boolean) => new Promise<void>((done, fail) => void requests.push({ isOn, done, fail }));
    return wish.want(!shown.at(-1), send);
  };
  return { wish, turn, shown, requests };
}

test("taps during a request count with the last one", async () => {
  const { turn, shown, requests } = fixture();
  const done = turn();
  void turn();
  void turn();
  void turn();
  expect(shown).toEqual([true, false, true, false]);
  requests[0]!.done();
  // The second request is sent only some microtasks after the first has ended; until then this
  // throws and is tried again.
  await vi.waitFor(() => requests[1]!.done());
  await done;
  expect(requests.map(({ isOn }) => isOn)).toEqual([true, false]);
});

test("a failure takes the switch back, and the next tap works", async () => {
  const { turn, shown, requests } = fixture();
  const done = turn();
  requests[0]!.fail(new Error("offline"));
  await done;
  expect(shown).toEqual([true, false]);
  void turn();
  expect(requests[1]!.isOn).toBe(true);
});

test("what an answer or another page teaches meanwhile takes back no tap", async () => {
  const shown: boolean[] = [];
  const sent: boolean[] = [];
  const wish = new Wish(false, (isOn) => shown.push(isOn));
  const done = wish.want(true, async (isOn) => {
    sent.push(isOn);
    wish.learn(false); // a list loaded anew
    // A request is running, so this only changes what is wanted and its own `send` is never
    // called. The outer `send` is called again, with false.
    if (isOn) void wish.want(false, async () => undefined);
    wish.learn(isOn); // the row's store
  });
  await done;
  expect(sent).toEqual([true, false]);
  expect(shown).toEqual([true, false]);
  wish.learn(true);
  expect(shown.at(-1)).toBe(true);
});

test("the next reader sees nothing of a wish that was still being sent, and can have their own", async () => {
  const { turn, shown, requests } = fixture();
  const done = turn();
  forgetReader();
  expect(shown).toEqual([true, false]);
  // The change of reader has ended the old wish, so this tap sends a request of its own at once.
  // The old one, when it is done, must not touch the switch any more.
  const next = turn();
  requests[0]!.done();
  await done;
  requests[1]!.fail(new Error("offline"));
  await next;
  expect(shown).toEqual([true, false, true, false]);
});

test("a tap means what it showed, also when it comes out after the tap that this holds already", async () => {
  const { wish, requests, shown } = fixture();
  wish.learn(true); // the reader has logged in after the tap on an empty heart
  // What is wanted is known to hold already, so `want` doesn't call this function.
  await wish.want(true, () => Promise.reject(new Error("sent")));
  expect([requests, shown.at(-1)]).toEqual([[], true]);
});
