import { setTimeout as wait } from "node:timers/promises";
import type { CDPSession } from "playwright-core";

export interface Point {
  x: number;
  y: number;
}

/** How often a touch screen tells where the finger is, in milliseconds. */
const TICK = 1000 / 60;
/** How far a finger goes from one time to the next, in pixels: about 2,000 a second. */
const STEP = 32;
/** A finger that rests before it lifts sets nothing flying. */
const REST = 90;

type Touch = "touchStart" | "touchMove" | "touchEnd";

/**
 * A finger whose touches the browser itself may scroll by. It waits for the page's answers only once it has lifted,
 * so that a slow page does not slow it down.
 */
class Finger {
  readonly #answers: Promise<unknown>[] = [];
  constructor(readonly browser: CDPSession) {}

  touch(type: Touch, ...touchPoints: Point[]) {
    const answer = this.browser.send("Input.dispatchTouchEvent", { type, touchPoints });
    answer.catch(() => undefined); // whoever lifts the finger hears of it
    this.#answers.push(answer);
  }

  async lift() {
    this.touch("touchEnd");
    await Promise.all(this.#answers);
  }
}

export async function tap(browser: CDPSession, point: Point) {
  const finger = new Finger(browser);
  finger.touch("touchStart", point);
  await wait(3 * TICK);
  await finger.lift();
}

export async function drag(browser: CDPSession, from: Point, to: Point) {
  const steps = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / STEP);
  const finger = new Finger(browser);
  const start = performance.now();
  finger.touch("touchStart", from);
  for (let step = 1; step <= steps; step++) {
    await wait(Math.max(0, start + step * TICK - performance.now()));
    const part = step / steps;
    finger.touch("touchMove", { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
  }
  await wait(REST);
  await finger.lift();
}
