// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { device } from "#platform/device.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { KeyboardPlaceholder } from "./keyboard_placeholder.tsx";

const viewport = Object.assign(new EventTarget(), { height: 0, offsetTop: 0 });
const box = document.createElement("div");
let unmount: () => Promise<void>;

/** The placeholder's height while a keyboard of this height is up. */
async function heightWith(keyboard: number) {
  viewport.height = innerHeight - keyboard;
  await act(async () => void viewport.dispatchEvent(new Event("resize")));
  return Number.parseInt(box.querySelector("button")!.style.height, 10);
}

async function show() {
  viewport.height = innerHeight;
  const root = createRoot(box);
  unmount = () => act(async () => root.unmount());
  await act(async () => root.render(<KeyboardPlaceholder />));
}

beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  vi.stubGlobal("visualViewport", viewport);
});
afterEach(() => unmount());

test("is as high as the tallest keyboard seen", async () => {
  await show();
  const heights = [];
  for (const keyboard of [0, 48, 300, 260, 0]) heights.push(await heightWith(keyboard));
  expect(heights).toEqual([224, 224, 300, 300, 300]);
});

test("leaves out the system's bar that old phones count as keyboard", async () => {
  device.isAndroid = true;
  connectTestHost().handle("app.channel", () => 29);
  await show();
  await vi.waitFor(async () => {
    await heightWith(0);
    expect(await heightWith(48)).toBe(176);
  });
  const heights = [];
  for (const keyboard of [40, 300]) heights.push(await heightWith(keyboard));
  expect(heights).toEqual([176, 252]);
  await unmount();
  await show();
  expect([await heightWith(30), await heightWith(60)]).toEqual([224, 224]);
});
