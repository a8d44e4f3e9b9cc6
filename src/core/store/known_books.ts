import { observable, runInAction } from "mobx";
import { forgetWithReader } from "#core/user/reader.ts";

/** The books of which one thing is known to hold. Whoever asks in an `observer` is drawn again when that book changes. */
class KnownBooks {
  readonly #ids = observable.map<string, true>();
  /** Books that the reader has just added. They count before the service has answered. */
  readonly #coming = observable.map<string, Promise<boolean>>();
  readonly #isWhole = observable.box(false);

  /** Whether all of them are known: then a book that is missing is none of them. */
  get isWhole() {
    return this.#isWhole.get();
  }

  has(bookId: string | undefined) {
    return bookId !== undefined && (this.#ids.has(bookId) || this.#coming.has(bookId));
  }

  set(bookId: string, holds: boolean) {
    runInAction(() => (holds ? this.#ids.set(bookId, true) : this.#ids.delete(bookId)));
  }

  /** Counts a book in at once, until it is known whether it was added, whatever answers say meanwhile. */
  async add(bookId: string, isAdded: Promise<boolean>) {
    runInAction(() => this.#coming.set(bookId, isAdded));
    let holds = false;
    try {
      holds = await isAdded;
    } finally {
      if (this.#coming.get(bookId) === isAdded) this.#settle(bookId, holds); // otherwise another reader has come
    }
  }

  #settle(bookId: string, holds: boolean) {
    runInAction(() => {
      this.#coming.delete(bookId);
      this.set(bookId, holds);
    });
  }

  /** Takes these as all there are. */
  replace(bookIds: Iterable<string>) {
    runInAction(() => this.#ids.replace(Array.from(bookIds, (id) => [id, true])));
  }

  complete() {
    runInAction(() => this.#isWhole.set(true));
  }

  forget() {
    runInAction(() => {
      this.#ids.clear();
      this.#coming.clear();
      this.#isWhole.set(false);
    });
  }
}

/** The books on the reader's shelf. Whatever page or answer finds one there, or no longer, says so here. */
export const booksOnShelf = new KnownBooks();

/** The books that the reader has bought whole since the module started. */
export const boughtBooks = new KnownBooks();

forgetWithReader(() => {
  booksOnShelf.forget();
  boughtBooks.forget();
});
