// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Switcher } from "./switcher.tsx";

beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

test("switches once while it slides, and follows its owner's changes only", async () => {
  const box = document.createElement("div");
  const root = createRoot(box);
  const onTap = vi.fn();
  const show = (value: boolean) => act(async () => root.render(<Switcher value={value} onTap={onTap} />));
  const tap = () => act(async () => box.querySelector("button")!.click());
  const isOn = () => box.querySelector("button")!.getAttribute("aria-checked") === "true";
  await show(false);
  await tap();
  await tap();
  expect([isOn(), onTap.mock.calls]).toEqual([true, [[true]]]);
  await show(false); // the owner has not changed it
  expect(isOn()).toBe(true);
  await act(async () => void vi.advanceTimersByTime(250));
  await tap();
  expect([isOn(), onTap.mock.lastCall]).toEqual([false, [false]]);
  await show(true);
  expect(isOn()).toBe(true);
  await act(async () => root.unmount());
});
