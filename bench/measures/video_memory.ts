/*
 * Swipes through the same flow twice, once for 100 videos and once for ten, and compares the
 * memory. If ten videos leave 20 MB, a hundred may leave 22.
 */
import { measure } from "../measure.ts";
import type { Phone } from "../phone.ts";
import { openFlow, swipeOften } from "../swiping.ts";

async function memoryAfter(phone: Phone, videos: number) {
  await openFlow(phone);
  await swipeOften(phone, videos);
  return { memory: await phone.memory() };
}

/** The baseline is the first ten videos. */
export default measure({
  slowdown: 1,
  isSteady: true,
  patience: 6,
  rows: { memory: { name: "script memory after 100 videos", unit: "MB", timesBaseline: 1.1 } },
  module: (phone) => memoryAfter(phone, 100),
  baseline: (phone) => memoryAfter(phone, 10),
});
