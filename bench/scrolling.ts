import { type Drawn, watchFrames } from "./frames.ts";
import type { Phone } from "./phone.ts";

const TOP = { x: 200, y: 180 };
const BOTTOM = { x: 200, y: 730 };
const STROKE = BOTTOM.y - TOP.y;

export interface Scrolled extends Drawn {
  /** The most rows that were in the page at a time. */
  rows: number;
}

/** Drags a list by its middle over a distance in pixels, and turns round at its ends. */
export async function dragThrough(phone: Phone, distance: number, row: string): Promise<Scrolled> {
  const look = () =>
    phone.frame.evaluate(
      ([{ x, y }, row]) => {
        let list = document.elementFromPoint(x, y)!;
        while (list.scrollHeight <= list.clientHeight || getComputedStyle(list).overflowY === "visible")
          list = list.parentElement!;
        const { scrollTop, scrollHeight, clientHeight } = list;
        return {
          above: scrollTop,
          below: scrollHeight - clientHeight - scrollTop,
          rows: document.querySelectorAll(row).length,
        };
      },
      [TOP, row] as const,
    );
  const end = await watchFrames(phone.frame);
  let isDown = true;
  let rows = 0;
  for (let moved = 0; moved < distance; moved += STROKE) {
    const seen = await look();
    rows = Math.max(rows, seen.rows);
    if (isDown ? seen.below < STROKE : seen.above < STROKE) isDown = !isDown;
    await (isDown ? phone.drag(BOTTOM, TOP) : phone.drag(TOP, BOTTOM));
  }
  return { ...(await end()), rows };
}
