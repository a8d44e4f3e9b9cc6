import { forgetWithReader } from "#core/user/reader.ts";
import { Ahead } from "./ahead.ts";
import { api } from "./api.ts";
import { getInitialTab } from "./initial_tab.ts";
import { lastBook } from "./last_book.ts";

const home = new Ahead(() => api.getStoreIndex(1));
const membership = new Ahead(() => api.getMembershipInfo());

/** Asks for what the store shows first while the store is still on its way: its home only if that is where it opens. */
export async function askAhead() {
  lastBook.ask();
  if ((await getInitialTab()) !== "index") return;
  home.ask();
  membership.ask();
}

forgetWithReader(() => {
  lastBook.forget();
  home.forget();
  membership.forget();
});

/** A page of the store's home: the first may have been asked for already. */
export const getHome = (scene: number) => (scene === 1 ? home.take() : api.getStoreIndex(scene));

/** What the store says of the membership, which stands above its books. */
export const getMembershipInfo = () => membership.take();
