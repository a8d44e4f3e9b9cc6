import { Book } from "#components/book_item/book.ts";
import { newRows } from "#components/scroller/list_page.ts";
import { api } from "#pages/book_store/services/api.ts";

/** With fewer books left, it is time for others. */
const FEW = 3;

const idOf = ({ bookId }: Book) => bookId;

/** Publications to show in the place of those that the reader waves off. None comes twice. */
export class SpareBooks {
  #books: readonly Book[] = [];
  #shown: readonly Book[] = [];

  /** The page begins anew. */
  clear() {
    this.#shown = [];
  }

  /** Those of them that the page doesn't show yet. */
  newOf = (books: readonly Book[]) => newRows(this.#shown, books, idOf);

  /** These stand on the page already. */
  show(books: readonly Book[]) {
    this.#shown = [...this.#shown, ...books];
    this.#books = this.newOf(this.#books);
  }

  add(books: readonly Book[]) {
    this.#books = this.newOf([...this.#books, ...books]);
  }

  async take() {
    if (this.#books.length < FEW) {
      const refill = this.#refill();
      if (!this.#books.length) await refill;
    }
    const [book] = this.#books;
    if (!book) throw new Error("No Book");
    this.show([book]);
    return book;
  }

  async #refill() {
    const { data } = await api.getPublication("2");
    this.add(Book.multipleDecode(data.todayRecommend.items ?? []));
  }
}
