import { within } from "#packages/kt_foundation/within.ts";

/** A list waits so long for what stands above it, in milliseconds. */
const PATIENCE = 500;

/**
 * Gives the first page of a list when what stands above it, and loads at the same time, is there too or takes long: coming
 * after the list it would push rows away from a finger. Its failure is its own.
 */
export async function afterAbove<Page>(above: Promise<unknown>, page: Promise<Page>): Promise<Page> {
  const isOver = new Promise<void>((done) => void above.finally(done));
  const answer = await page;
  await within(PATIENCE, isOver);
  return answer;
}
