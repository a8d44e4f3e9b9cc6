import type { ScrollerLoad } from "./controller.ts";

/** A page of a list, as the service answers it; `isLast` is 1 or true on the last one. */
export interface ListPage<Item> {
  items?: readonly Item[];
  isLast?: number | boolean;
  /**
   * Without rows of its own it changes nothing, and does not end the list: the service has refused, there is nothing new,
   * or all that the page held is gone and others follow.
   */
  keepsRows?: boolean;
}

type ElementOf<List> = List extends readonly (infer Item)[] ? Item : never;
export type ItemOf<Page> = Page extends { items?: infer List } ? ElementOf<List> : never;

/** What a row is told by. All rows with the same one, be it `false`, would be one row: it is an id or nothing. */
export type IdOf<Item> = (item: Item) => string | object | null | undefined;

export const rowsOf = <Page extends ListPage<unknown>>({ items = [] }: Page) => items as readonly ItemOf<Page>[];

export const isEnd = ({ items, isLast, keepsRows }: ListPage<unknown>) =>
  isLast === 1 || isLast === true || !(items?.length || keepsRows);

/** Page 1; or as many pages as it is to bring, as one. */
export async function loadPages<Page extends ListPage<unknown>>(
  ask: (load: ScrollerLoad) => Promise<Page>,
  { pages = 1, ...load }: ScrollerLoad,
): Promise<Page> {
  const first = await ask(load);
  const all = [first];
  while (all.length < pages && !isEnd(all.at(-1)!) && !load.signal.aborted) {
    all.push(await ask({ ...load, pageIndex: all.length + 1 }));
  }
  return all.length === 1 ? first : { ...first, items: all.flatMap(rowsOf), isLast: isEnd(all.at(-1)!) };
}

/** The service also writes "0" for none, as for readers who are anonymous. */
const NO_ID: ReadonlySet<unknown> = new Set([undefined, null, "", "0"]);

/** The rows that the list doesn't have yet, each once: the service sends some again when the list has grown meanwhile. */
export function newRows<Item>(known: readonly Item[], items: readonly Item[], idOf?: IdOf<Item>) {
  if (!idOf) return items;
  const ids = new Set(known.map(idOf));
  const rows = items.filter((item) => {
    const id = idOf(item);
    return NO_ID.has(id) || (!ids.has(id) && ids.add(id));
  });
  return rows.length < items.length ? rows : items;
}
