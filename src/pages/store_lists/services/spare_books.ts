import { Book } from "#components/book_item/book.ts";
import { api } from "#pages/book_store/services/api.ts";

/** With fewer books left, it is time for others. */
const FEW = 3;

/** Publications to show in the place of those that the reader waves off. */
export class SpareBooks {
  readonly #books: Book[] = [];

  add(books: readonly Book[]) {
    this.#books.push(...books);
  }

  async take() {
    if (this.#books.length < FEW) {
      const refill = this.#refill();
      if (!this.#books.length) await refill;
    }
    const book = this.#books.shift();
    if (!book) throw new Error("No Book");
    return book;
  }

  async #refill() {
    const { data } = await api.getPublication("2");
    this.add(Book.multipleDecode(data.todayRecommend.items ?? []));
  }
}
