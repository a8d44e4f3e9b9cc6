/*
 * Checks what a tap does to the chosen tags: it adds, takes away, or is refused at the limit of
 * three.
 */
import { expect, it } from "vitest";
import { choose } from "./choose.ts";

/**
 * Ids "7", "8" and "9" are not among these, so the last case drops them before it counts, and "1"
 * finds room.
 */
const tags = ["1", "2", "3", "4", "5"].map((tagId) => ({ tagId, tagName: "", imgUrl: undefined }));

it.each([
  { name: "another", tap: "2", before: ["1"], after: ["1", "2"] },
  { name: "one that is chosen", tap: "1", before: ["1", "2"], after: ["2"] },
  { name: "a fourth", tap: "4", before: ["3", "1", "2"], after: ["3", "1", "2"], isFull: true },
  { name: "one of four", tap: "4", before: ["1", "2", "3", "4"], after: ["1", "2", "3"] },
  { name: "one besides three that are withdrawn", tap: "1", before: ["7", "8", "9"], after: ["1"] },
])("a tap on $name", ({ tap, before, after, isFull = false }) => {
  expect(choose(tap, before, tags)).toEqual({ chosen: after, isFull });
});
