import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PortLink } from "./port_link.ts";

let near: PortLink;
let far: PortLink;
beforeEach(() => {
  near = new PortLink();
  far = new PortLink();
  const { port1, port2 } = new MessageChannel();
  near.connect(port1);
  far.connect(port2);
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
});
afterEach(() => void vi.useRealTimers());

/** Lets messages cross while the timers stand still. */
const cross = () => new Promise((done) => setImmediate(done));

async function pass(milliseconds: number) {
  await cross();
  await vi.advanceTimersByTimeAsync(milliseconds);
  await cross();
}

test("waits as long as it takes for someone who is at it, but not for silence", async () => {
  let logIn = (_name: string) => {};
  far.handle("login", () => new Promise<string>((done) => (logIn = done)));
  const answer = near.call("login", "check");
  await pass(1000);
  await pass(60_000);
  logIn("lin");
  expect(await answer).toBe("lin");

  const { port1 } = new MessageChannel();
  near.connect(port1);
  const silence = expect(near.call("login", "check")).rejects.toMatchObject({ name: "SilenceError" });
  await pass(10_000);
  await silence;
});

test("a failure says whom it comes from", async () => {
  far.handle("album", () => Promise.reject(Object.assign(new Error("no room"), { code: "full" })));
  const failure = await near.call("album", "save").catch((error) => error);
  expect([String(failure), failure.message, failure.code]).toEqual([
    "CallError: album save: no room",
    "no room",
    "full",
  ]);
  await expect(near.call("albums", "save")).rejects.toThrow("albums save");
});

test("a call that the caller gives up fails at once, and ends at the other end too", async () => {
  const ended = vi.fn();
  far.handle("http", (_method, _data, signal) => new Promise(() => signal.addEventListener("abort", ended)));
  const caller = new AbortController();
  const answer = expect(near.call("http", "send", undefined, caller.signal)).rejects.toBe("gone");
  await cross();
  caller.abort("gone");
  await answer;
  await vi.waitFor(() => expect(ended).toHaveBeenCalledOnce());
});
