import { type Drawn, watchFrames } from "./frames.ts";
import type { Phone } from "./phone.ts";

/** Clear of what lies over a list at the top and at the foot of the screen. */
const TOP = { x: 200, y: 150 };
const BOTTOM = { x: 200, y: 700 };
const STROKE = BOTTOM.y - TOP.y;

export interface Scrolled extends Drawn {
  /** The most rows that were in the page at a time. */
  rows: number;
}

/** Drags the list under the finger until it has moved this far, in pixels. Turns round at its ends. */
export async function dragThrough(phone: Phone, distance: number, row: string): Promise<Scrolled> {
  const look = () =>
    phone.frame.evaluate(
      async ([{ x, y }, row]) => {
        await new Promise(requestAnimationFrame); // a busy page hears of the movement with its next frame
        let list = document.elementFromPoint(x, y);
        while (list && !(list.scrollHeight > list.clientHeight && /auto|scroll/.test(getComputedStyle(list).overflowY)))
          list = list.parentElement;
        if (!list) throw new Error("There is no list in the middle of the screen");
        const { scrollTop, scrollHeight, clientHeight } = list;
        const below = scrollHeight - clientHeight - scrollTop;
        return { above: scrollTop, below, rows: document.querySelectorAll(row).length };
      },
      [TOP, row] as const,
    );
  const end = await watchFrames(phone.frame);
  let isDown = true;
  let place = await look();
  let rows = place.rows;
  for (let moved = 0; moved < distance; ) {
    if (isDown ? place.below < STROKE : place.above < STROKE) isDown = place.below > place.above;
    await (isDown ? phone.drag(BOTTOM, TOP) : phone.drag(TOP, BOTTOM));
    const next = await look();
    if (next.above === place.above) throw new Error("The list does not follow the finger");
    moved += Math.abs(next.above - place.above);
    rows = Math.max(rows, next.rows);
    place = next;
  }
  return { ...(await end()), rows };
}
