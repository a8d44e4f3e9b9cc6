import { text } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";

const KEY = "BOOK_STORE_MEMBER_CACHED_DATA";

type Books = readonly unknown[];

/** The longest lists of the tab, as the service sent them. It leaves them out for the rest of a day on which they are kept. */
export interface DayLists {
  /** Of the first rank. */
  rank?: Books;
  recommend?: Books;
}

/** The lists that were kept today for this reader. */
export async function readDayLists(userId: string): Promise<DayLists | undefined> {
  const stored = await Storage.getItem(KEY, text);
  if (!stored) return;
  const { _time, _userId, rank, recommend } = JSON.parse(stored);
  return _userId === userId && _time >= new Date().setHours(0, 0, 0, 0) ? { rank, recommend } : undefined;
}

export const keepDayLists = (userId: string, lists: DayLists) =>
  Storage.setItem(KEY, JSON.stringify({ ...lists, _userId: userId, _time: Date.now() }));
