const WARM_UP = 10;
const ROUNDS = 50;

/** The median time that a piece of work takes, in milliseconds. */
export async function timeOf(work: () => unknown) {
  const times: number[] = [];
  for (let round = 0; round < WARM_UP + ROUNDS; round++) {
    const start = performance.now();
    await work();
    if (round >= WARM_UP) times.push(performance.now() - start);
  }
  return times.sort((a, b) => a - b)[ROUNDS / 2]!;
}
