import { expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { forgetReader } from "#core/user/reader.ts";
import { Actor, getCurrentUserId } from "#core/user/user.ts";
import { device } from "#platform/device.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { Purchase } from "./purchase.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});
device.isAndroid = true;
const host = connectTestHost();
let reader = "7";
host.handle("zq_data", () => reader);

test("what has been paid for is awaited also after its reader has logged out and come back", async () => {
  let isThere = false;
  const pay = vi.fn(async () => {});
  const settle = getCurrentUserId; // the app has then answered whoever asked before
  const purchase = new Purchase();
  const buy = () => purchase.buy(new Actor(), pay, async () => isThere);
  expect(await buy()).toBe("awaited");
  await settle();
  for (const [next, isAwaited] of [
    ["8", false],
    ["7", true],
  ] as const) {
    reader = next;
    forgetReader();
    expect(purchase.isAwaited).toBe(false);
    await settle();
    expect(purchase.isAwaited).toBe(isAwaited);
  }
  isThere = true;
  expect(await buy()).toBe("bought");
  expect(pay).toHaveBeenCalledOnce();
});

test("after the app's silence a tap finds what was paid for, also where a page has shown it meanwhile", async () => {
  vi.useFakeTimers();
  let days = 0;
  const pay = vi.fn(() => new Promise(() => {}));
  const purchase = new Purchase();
  const buy = () => {
    const before = days;
    return purchase.buy(new Actor(), pay, async () => days > before);
  };
  const first = buy();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await first).toBe("unknown");
  days = 31;
  expect(await buy()).toBe("bought");
  expect(pay).toHaveBeenCalledOnce();
});
