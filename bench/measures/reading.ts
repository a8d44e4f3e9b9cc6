import { measure } from "../measure.ts";
import type { Phone } from "../phone.ts";

const UP = { from: { x: 200, y: 700 }, to: { x: 200, y: 150 } };
const DOWN = { from: UP.to, to: UP.from };
const STROKES = 8;
const MINUTE = 60_000;

/** Goes through the store's tabs, down and up each of them, and tells the script memory in use after it. */
async function memoryAfter(phone: Phone, minutes: number) {
  await phone.openStore();
  const end = performance.now() + minutes * MINUTE;
  const tabs = phone.frame.locator("[role=tab]", { hasText: /会员|精选|言情|纯爱/ });
  for (let round = 0; performance.now() < end; round++) {
    await tabs.nth(round % (await tabs.count())).dispatchEvent("click");
    await phone.page.waitForTimeout(500);
    for (const { from, to } of [UP, DOWN]) for (let stroke = 0; stroke < STROKES; stroke++) await phone.drag(from, to);
  }
  return { memory: await phone.memory() };
}

/** The baseline is the first minute. */
export default measure({
  slowdown: 1,
  isSteady: true,
  patience: 12,
  rows: { memory: { name: "script memory after 10 minutes in the store", unit: "MB", atMost: 120 } },
  module: (phone) => memoryAfter(phone, 10),
  baseline: (phone) => memoryAfter(phone, 1),
});
