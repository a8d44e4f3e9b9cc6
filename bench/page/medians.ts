type Work = () => Promise<unknown>;

/** The median time of each piece of work, in milliseconds. They take turns, so that a busy machine slows all alike. */
export async function medians<Name extends string>(works: Record<Name, Work>, rounds: number) {
  const entries = Object.entries<Work>(works);
  const times = entries.map((): number[] => []);
  for (let round = 0; round < rounds; round++)
    for (const [i, [, work]] of entries.entries()) {
      const start = performance.now();
      await work();
      times[i]!.push(performance.now() - start);
    }
  const middle = (list: number[]) => list.sort((a, b) => a - b)[list.length >> 1]!;
  return Object.fromEntries(entries.map(([name], i) => [name, middle(times[i]!)])) as Record<Name, number>;
}
