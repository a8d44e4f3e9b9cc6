import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { hibridge, nativeBridge } from "#core/channels/channels.ts";
import { HttpError, type HttpRequest } from "#core/http/client.ts";
import { OfflineError, UnexpectCodeError } from "#core/http/error.ts";
import { forgetReader } from "#core/user/reader.ts";
import { Actor } from "#core/user/user.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { payments } from "./payments.ts";

const host = connectTestHost();
let answer: () => Promise<unknown>;
let calls: number;
const take = () => {
  calls++;
  return answer();
};
host.handle("com.kostra.hibridge", take);
host.handle("app.channel", take);

beforeEach(() => {
  calls = 0;
  forgetReader();
});
afterEach(() => vi.useRealTimers());

const look = vi.fn(async () => false);
const what = "a book";
const pay = (payer = new Actor(), onLate?: () => void) =>
  payments.pay(payer, (signal) => hibridge.invoke("/user/logout", undefined, signal), { what, look, onLate });

test("the app's own word is a refusal, over either way to it", async () => {
  answer = async () => ({ code: 0 });
  expect(await pay()).toEqual({ outcome: "paid" });
  answer = async () => ({ code: 7, msg: "余额不足" });
  expect(await pay()).toEqual({ outcome: "refused", reason: "余额不足" });
  answer = () => Promise.reject(new Error("已取消"));
  const overChannel = (signal: AbortSignal) => nativeBridge.appChannel.invoke("login.isLogin", undefined, signal);
  expect(await payments.pay(new Actor(), overChannel, { what, look })).toEqual({
    outcome: "refused",
    reason: "已取消",
  });
});

test("the service refuses with its own word, or where nothing was sent", async () => {
  const request = { baseUrl: "", path: "/buy", query: {} } as HttpRequest;
  const failWith = (cause: unknown) =>
    payments.pay(new Actor(), () => Promise.reject(new HttpError(request, cause)), { what, look });
  const answer = (data: unknown) => new UnexpectCodeError({ request, headers: {}, data }, 7, "余额不足");
  expect(await failWith(answer({ code: 7 }))).toEqual({ outcome: "refused", reason: "余额不足" });
  expect(await failWith(new OfflineError(request))).toMatchObject({ outcome: "refused" });
  expect(await failWith(answer("<html>"))).toEqual({ outcome: "unknown" });
});

test("one payment runs at a time, and none for a reader who has left", async () => {
  let done!: (answer: object) => void;
  answer = () => new Promise((resolve) => (done = resolve));
  const payer = new Actor();
  const first = pay(payer);
  expect([await pay(), payments.isRunning]).toEqual([undefined, true]);
  await vi.waitFor(() => expect(calls).toBe(1));
  forgetReader();
  done({ code: 0 });
  expect(await first).toBeUndefined(); // the one who paid is no longer there to be told
  expect(await pay(payer)).toBeUndefined();
  expect([calls, payments.isRunning]).toEqual([1, false]);
});

test("a silent app has not refused: the next tap pays nothing, and a late answer counts", async () => {
  vi.useFakeTimers();
  let done!: (answer: object) => void;
  answer = () => new Promise((resolve) => (done = resolve));
  const onLate = vi.fn();
  const first = pay(undefined, onLate);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await first).toEqual({ outcome: "unknown" });
  look.mockRejectedValueOnce(new Error("offline"));
  await expect(pay()).rejects.toThrow("offline"); // whatever has come of it is still not known
  expect(await pay()).toEqual({ outcome: "unknown" });
  expect(look).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
  done({ code: 0 });
  await vi.waitFor(() => expect(onLate).toHaveBeenCalledOnce());
  expect(calls).toBe(1);
  answer = async () => ({ code: 0 });
  expect(await pay()).toEqual({ outcome: "paid" });
});
