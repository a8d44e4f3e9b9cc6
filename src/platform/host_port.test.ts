// @vitest-environment happy-dom
import { expect, test, vi } from "vitest";
import { HOST } from "#wire/host_start.ts";
import { findHost, hostLink } from "./host_port.ts";

test("names what it can't read of an app's start, and begins without it", async () => {
  vi.stubGlobal("parent", { postMessage: () => {} });
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const found = findHost();
  // "Android" fails for its capital letter, 8 for being a number. Null counts as not given, so
  // `current` draws no warning and stays in the result.
  const start = { platform: "Android", appVersion: 8, pages: "/_main?addr=a", current: null, safeArea: null };
  const ports = [{ postMessage: () => {} }];
  dispatchEvent(Object.assign(new Event("message"), { data: { type: HOST, start }, origin: self.origin, ports }));
  expect(await found).toEqual({ pages: "/_main?addr=a", current: null, safeArea: null });
  // The first quoted word is the field; the lazy match stops before the quotes around "ios" and
  // "android".
  expect(warn.mock.calls.map(([text]) => /"(.*?)"/.exec(text)![1])).toEqual(["platform", "appVersion"]);
});

test("refuses strangers aloud, and gives a host that was late before more time, but not for ever", async () => {
  vi.stubGlobal("parent", { postMessage: () => {} });
  vi.useFakeTimers();
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // Must precede `findHost`, which reads this state once to set its timer: 10,000 ms instead of
  // 1,500, hence 9999 + 1 below.
  history.replaceState("late host", "");
  const found = vi.fn();
  void findHost().then(found);
  dispatchEvent(new MessageEvent("message", { data: { type: HOST }, origin: "https://elsewhere.example" }));
  expect(warn).toHaveBeenLastCalledWith(expect.stringContaining("https://elsewhere.example was refused"));
  await vi.advanceTimersByTimeAsync(9999);
  expect(found).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  // Going alone clears the mark, so the next start has the short wait again.
  expect([found.mock.calls, hostLink.isAlone, history.state]).toEqual([[[undefined]], true, null]);
});
