import { perUser } from "../users.ts";
import type { Book } from "./books.ts";
import { card } from "./lists.ts";

/** Whole books that a reader bought. */
export const bought = perUser(() => new Set<string>());

/** What a book costs at half price, in the app's coins: a hundred are worth a yuan. */
export const coins = ({ price }: Book) => Math.round(price * 50);

/** The record of a book that is sold at half price. */
export const offer = (book: Book, owned: Set<string>) => ({
  ...card(book),
  normalPrice: book.price,
  disPrice: coins(book) / 100,
  isBuy: owned.has(book.id) ? 1 : 0,
});
