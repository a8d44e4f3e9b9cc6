/*
 * Checks how a filter is fitted to the conditions on offer and which option counts without a
 * choice.
 */
import { expect, test } from "vitest";
import { TagCondition } from "#pages/book_store/services/models/tags.ts";
import { chosenOf, settle } from "./filter.ts";

/**
 * The default is always 1, so a case without 1 among its values tests the fallback to the first
 * option.
 */
const condition = (...values: number[]) =>
  TagCondition.fromJson({ key: "size", defaultValue: 1, items: values.map((value) => ({ label: `${value}`, value })) });

test.each<[string, chosen: string | undefined, options: number[], settled: string | undefined]>([
  ["stays where there is such an option", "2", [0, 1, 2], "2"],
  ["gives way to the default", "7", [0, 1, 2], "1"],
  ["gives way to the first option when the default is none", "7", [4, 5], "4"],
  ["goes when there are no options", "7", [], undefined],
  ["comes with the options", undefined, [0, 1], "1"],
])("a choice %s", (_, size, options, settled) => {
  // `other` belongs to no condition and has to come through untouched. `toEqual` treats a key set
  // to undefined like a missing one.
  expect(settle({ size, other: "3" }, [condition(...options)])).toEqual({ size: settled, other: "3" });
});

test("until something is chosen the first option counts", () => {
  expect(chosenOf(condition(0, 1), {})?.label).toBe("0");
});
