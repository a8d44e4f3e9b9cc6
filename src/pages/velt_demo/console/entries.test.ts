// @vitest-environment happy-dom
import { expect, test } from "vitest";
import { SECTIONS } from "./entries.ts";

/**
 * Vite resolves the glob to paths relative to this test, and only the keys are used, so no page is
 * loaded.
 */
const files = Object.keys(import.meta.glob("../{sections,tools,demos}/*.tsx"));

test("what the console names of its own is there", () => {
  const own = Object.values(SECTIONS).flatMap((entries) => {
    // A target with demo=book_item becomes ../demos/book_item.tsx; separators, actions and the
    // app's own addresses do not match and drop out.
    const found = entries.map((entry) => /demo\?(section|tool|demo)=(\w+)/.exec(entry?.target ?? ""));
    return found.flatMap((address) => (address ? [`../${address[1]}s/${address[2]}.tsx`] : []));
  });
  // Without this, a pattern that stopped matching would leave an empty list and the next check
  // would pass.
  expect(own.length).toBeGreaterThan(20);
  expect(own.filter((file) => !files.includes(file))).toEqual([]);
});
