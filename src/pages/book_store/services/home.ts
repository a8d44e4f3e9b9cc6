import { forgetWithReader } from "#core/user/reader.ts";
import { Ahead } from "./ahead.ts";
import { api } from "./api.ts";
import { getInitialTab } from "./initial_tab.ts";
import { lastBook } from "./last_book.ts";

const home = new Ahead(() => api.getStoreIndex(1));

/** Asks for what the store shows first while the store is still on its way: its home only if that is where it opens. */
export async function askAhead() {
  lastBook.ask();
  if ((await getInitialTab()) === "index") home.ask();
}

forgetWithReader(() => {
  lastBook.forget();
  home.forget();
});

/** A page of the store's home: the first may have been asked for already. */
export const getHome = (scene: number) => (scene === 1 ? home.take() : api.getStoreIndex(scene));
