import type { TagCondition } from "#pages/book_store/services/models/tags.ts";

/** What is chosen of each condition, by its key; all of it goes out with every request. */
export type Filter = Partial<Record<string, string>>;

/** The option that a filter chooses of a condition; without a choice the first. */
export const chosenOf = ({ key = "", items }: TagCondition, filter: Filter) =>
  filter[key] === undefined ? items[0] : items.find(({ value }) => value === filter[key]);

/** The filter with a choice for each condition that has options, and none for the others. */
export function settle(filter: Filter, conditions: readonly TagCondition[]) {
  const settled = { ...filter };
  for (const condition of conditions) {
    const { key = "", defaultValue, items } = condition;
    if (filter[key] !== undefined && chosenOf(condition, filter)) continue;
    const option = items.find(({ value }) => value === defaultValue) ?? items[0];
    settled[key] = option?.value;
  }
  return settled;
}
