import { Book } from "#components/book_item/book.ts";
import { int } from "#core/model/decode.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { booksOnShelf } from "#core/store/known_books.ts";
import { memberApi } from "./api.ts";
import type { PopBookInfo } from "./models/offers.ts";

const PAUSE = 31 * 86_400_000;

export interface Detainment {
  books: readonly Book[];
  price?: string;
}

/** The books of an offer, with those marked that the reader knows from their shelf. */
export const offerOf = ({ bookList, fullBookPrice: price }: PopBookInfo): Detainment => ({
  books: bookList.map(({ bookId, bookName, rankNum, bookPrice }) =>
    Book.fromJson({ bookId, bookName, rankNum, bookPrice, tag: booksOnShelf.has(bookId) ? "读过" : undefined }),
  ),
  price,
});

/** What may keep a reader from leaving without the membership. Nothing when they were kept within a month. */
export async function findDetainment(topIds: string): Promise<Detainment | undefined> {
  const last = await Storage.getIfReady(StorageKeys.lastDetainment, int.or(0));
  if (last && Date.now() - last < PAUSE) return;
  const offer = offerOf((await memberApi.getpopWindowBooks(topIds, "quitMemberCard")).data);
  return offer.books.length ? offer : undefined;
}

export const noteDetained = () => Storage.setItem(StorageKeys.lastDetainment, Date.now());
