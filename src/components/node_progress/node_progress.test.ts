/*
 * Checks how `reach` turns a fraction or a node index into the last node and each line's share.
 */
import { expect, test } from "vitest";
import { reach } from "./node_progress.tsx";

test.each([
  [{ progress: 0.4 }, 4, 1, [1, 0.6, 0, 0]],
  [{ progress: 1 }, 2, 2, [1, 1]],
  [{ current: 2 }, 3, 2, [1, 1, 0]],
  [{ current: 0 }, 2, -1, [0, 0]],
])("%o on %i lines", (position, lines, lastNode, shares) => {
  const reached = reach(position, lines);
  expect(reached.lastNode).toBe(lastNode);
  shares.forEach((share, line) => {
    expect(reached.share(line)).toBeCloseTo(share);
  });
});
