import { boughtBooks } from "#core/store/known_books.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { api, type Offer } from "./api.ts";

/** Buys a book for the reader who asks for it, and gives what the service says of it. */
export async function buyBook(offer: Offer) {
  let isSameReader = true;
  const unfollow = forgetWithReader(() => {
    isSameReader = false;
  });
  try {
    const { msg = "" } = await api.buyBook(offer);
    if (isSameReader) boughtBooks.set(offer.bookId, true);
    return msg;
  } finally {
    unfollow();
  }
}
