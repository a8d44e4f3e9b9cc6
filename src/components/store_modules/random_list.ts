const WINDOW = 4;
const starts = new Map<string, number>();

/**
 * The first `fixedCount` items and four of the others: at random four the first time, the next four at every later call
 * with the same key. Called when a page loads, not when it draws. A list too short for that stays whole.
 */
export function randomList<Item>(items: readonly Item[], fixedCount: number, cacheKey: string): readonly Item[] {
  const others = items.slice(fixedCount);
  if (others.length < WINDOW) return items;
  const start = (starts.get(cacheKey) ?? Math.floor(Math.random() * others.length)) % others.length;
  starts.set(cacheKey, start + WINDOW);
  return [...items.slice(0, fixedCount), ...[...others, ...others].slice(start, start + WINDOW)];
}
