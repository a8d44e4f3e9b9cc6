/*
 * Runs a `Sight` through lists of steps and compares the calls it makes, in their order, as one
 * text.
 */
import { expect, test } from "vitest";
import { Sight, type SightOptions } from "./sight.ts";

/** Numbers are the shares of the view that show; [0.17, 0.5] is a tall view that fills half of the screen. */
type Step = number | [number, number] | "resumed" | "inactive" | "paused";

function tell(steps: Step[], options: SightOptions = {}) {
  const calls: string[] = [];
  const sight = new Sight(() => ({
    onVisible: () => void calls.push("visible"),
    onInvisible: () => void calls.push("invisible"),
    onRevisible: () => void calls.push("again"),
    ...options,
  }));
  // A single number is measured with a screen share of 0, so the view's own share decides.
  for (const step of steps) {
    if (typeof step === "string") sight.follow(step);
    else if (typeof step === "number") sight.measure(step, 0);
    else sight.measure(...step);
  }
  return calls.join(" ");
}

// In the first row 0.49 is too little and 0.5 shows the view; 0.3 and 0.11 keep it, and 0.1 ends
// it. In the tall rows the larger number counts: [0.05, 0.11] stays above 0.1, [0.03, 0.1] does
// not.
test.each<[string, Step[], string]>([
  ["keeps its state between the thresholds", [0, 0.3, 0.49, 0.5, 1, 0.3, 0.11, 0.1, 0], "visible invisible"],
  ["tells each return", [1, 0, 1, 0, 1], "visible invisible visible again invisible visible again"],
  [
    "counts a tall view by the screen that it fills",
    [
      [0.1, 0.4],
      [0.17, 0.5],
      [0.05, 0.11],
    ],
    "visible",
  ],
  [
    "loses a tall view at a tenth of the screen",
    [
      [0.17, 0.5],
      [0.03, 0.1],
    ],
    "visible invisible",
  ],
  ["follows the app, once for a way out", [1, "inactive", "paused", "resumed"], "visible invisible visible again"],
  ["waits for the app", ["paused", 1, "resumed"], "visible"],
  ["says nothing of the app while out of sight", ["paused", "resumed", 0.2], ""],
])("%s", (_, steps, calls) => expect(tell(steps)).toBe(calls));

// Both limits include their own value: 0.9 is short of 1, 0.81 still holds, and 0.8 ends it.
test("takes other thresholds", () => {
  expect(tell([0.9, 1, 0.81, 0.8], { visibleFraction: 1, invisibleFraction: 0.8 })).toBe("visible invisible");
});
