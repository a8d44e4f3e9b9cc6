import { Book } from "#components/book_item/book.ts";
import { inJson, map } from "#core/model/decode.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";

const KEY = StorageKeys.dayLists;

type Books = readonly unknown[];

/** The longest lists of the tab, as the service sent them. It leaves them out for the rest of a day on which they are kept. */
export interface DayLists {
  /** Of the first rank. */
  rank?: Books;
  recommend?: Books;
}

/** The lists that were kept today for this reader. Fails when one of them can't be read. */
export async function readDayLists(userId: string): Promise<DayLists | undefined> {
  const { _time, _userId, rank, recommend } = await Storage.getIfReady(KEY, inJson(map.or({})));
  if (_userId !== userId || _time < new Date().setHours(0, 0, 0, 0)) return;
  for (const books of [rank, recommend]) if (books) Book.multipleDecode(books); // one that came spoilt must not last all day
  return { rank, recommend };
}

export const keepDayLists = (userId: string, lists: DayLists) =>
  Storage.setItem(KEY, JSON.stringify({ ...lists, _userId: userId, _time: Date.now() }));
