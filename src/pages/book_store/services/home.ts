import { api } from "./api.ts";
import { getInitialTab } from "./initial_tab.ts";

/** So long an answer is good for the store that is about to open, in milliseconds. */
const FRESH = 10_000;

let ahead: ReturnType<typeof api.getStoreIndex> | undefined;

/** Asks for the first page of the store's home while the store is still on its way, if that is where it opens. */
export async function askAhead() {
  if ((await getInitialTab()) !== "index") return;
  ahead = api.getStoreIndex(1);
  ahead.catch(() => undefined); // whoever takes the answer hears of it
  setTimeout(() => (ahead = undefined), FRESH);
}

/** A page of the store's home: the first may have been asked for already. */
export function getHome(scene: number) {
  const answer = scene === 1 ? ahead : undefined;
  ahead = undefined;
  return answer ?? api.getStoreIndex(scene);
}
