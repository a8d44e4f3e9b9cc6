import { boughtBooks } from "#core/store/known_books.ts";
import { api, type Offer } from "./api.ts";

/** Buys a book for the reader who asks for it, and gives what the service says of it. */
export async function buyBook(offer: Offer) {
  const { msg = "" } = await api.buyBook(offer);
  boughtBooks.set(offer.bookId, true);
  return msg;
}
