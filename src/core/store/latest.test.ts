/*
 * Checks which of several crossing loads has its answer taken, and what the overtaken ones give
 * back. Each test holds the requests open in `asked` and ends them by hand, in the order that
 * matters to it.
 */
import { expect, test } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { Latest } from "./latest.ts";

/** Questions that are answered by hand, and what was taken of the answers. */
function fixture(isShared = false) {
  const latest = new Latest(isShared);
  const taken: string[] = [];
  const asked: { signal: AbortSignal; done(answer: string): void; fail(error: Error): void }[] = [];
  const load = () =>
    latest.load(
      (signal) => new Promise<string>((done, fail) => void asked.push({ signal, done, fail })),
      (answer) => taken.push(answer),
    );
  return { latest, load, asked, taken };
}

test("only the newest load counts, whatever the others still bring", async () => {
  const { latest, load, asked, taken } = fixture();
  const loads = [load(), load(), load()];
  expect(asked.map(({ signal }) => signal.aborted)).toEqual([true, true, false]);
  asked[2]!.done("newest");
  asked[1]!.fail(new Error("late"));
  asked[0]!.done("oldest");
  await Promise.all(loads);

  // The expectation is attached before the request fails, so that the rejection has a handler when
  // it comes.
  const failed = expect(load()).rejects.toThrow("offline");
  asked[3]!.fail(new Error("offline"));
  await failed;

  const closed = load();
  latest.cancel();
  asked[4]!.done("closed");
  await closed;
  expect([taken, asked.length]).toEqual([["newest"], 5]);
});

test("another reader gets an answer of their own, asked for once", async () => {
  const { load, asked, taken } = fixture();
  const first = load();
  forgetReader();
  // This load becomes the running one before the first, aborted by the change of reader, gets to
  // go on. The first therefore doesn't ask again, and `asked` holds two requests, not three.
  const own = load(); // by a page that loads anew at the same event
  asked[0]!.done("for the guest");
  await first;
  forgetReader();
  // Here the aborted load is still the running one, so it drops this answer and asks a third time.
  asked[1]!.done("for the one before");
  await expect.poll(() => asked.length).toBe(3);
  asked[2]!.done("for the reader");
  await own;
  expect(taken).toEqual(["for the reader"]);
  forgetReader();
  expect(asked).toHaveLength(3);
});

test("a page whose own load is overtaken has what it shows once its load ends", async () => {
  const { load, asked, taken } = fixture(true);
  const seen = load().then(() => [...taken]);
  const look = load();
  asked[0]!.done("the page's own");
  // Lets the overtaken load get as far as waiting for the newest, which is still open.
  await new Promise((done) => setTimeout(done));
  asked[1]!.done("the newest");
  expect([await seen, await look]).toEqual([["the newest"], true]);

  const overtaken = load();
  const failed = expect(load()).rejects.toThrow("offline");
  asked[2]!.done("late");
  asked[3]!.fail(new Error("offline"));
  await failed;
  expect(await overtaken).toBe(false);
});
