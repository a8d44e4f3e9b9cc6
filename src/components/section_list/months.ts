/** Which rows begin a month: 1 at the first that names it. One that names none belongs to the month above. */
export function monthStarts(items: readonly { timeMonthStr?: string }[]) {
  const seen = new Set<string | undefined>([undefined]);
  return items.map(({ timeMonthStr }) => (seen.has(timeMonthStr) ? 0 : seen.add(timeMonthStr) && 1));
}
