import { makeObservable, observable, observableRef, runInAction } from "mobx";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ColorfulUtils, toHexString } from "#components/colorful_view/colorful_utils.ts";
import { inJson, list, model, one, text } from "#core/model/decode.ts";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { type Color, StringColor } from "#core/theme/string_color.ts";
import { dateText } from "#packages/kt_foundation/date_time.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "../services/api.ts";
import { BookShortageListModelDataBookItem as BookItem } from "../services/models/answers.ts";

const DATE = "bookshelfShortageDate";
const LIST = StorageKeys.bookShortage;
const SHOWN = 3;
/** Each of the three books is in front for so long, in milliseconds. */
const TURN = 2000;

/** What the phone keeps is for its reader alone. */
class Kept extends model({ userId: text.or(""), books: list(BookItem).required }) {}

/** Colours are looked up once, and kept with the books. */
async function findColor(book: BookItem) {
  try {
    book.bookColor ||= toHexString(await ColorfulUtils.getBackgroundColorFromUrl(BookCover.getUrl(book.bookId)));
  } catch (error) {
    ZqLogger.debug(`no colour for the cover of ${book.bookId}: ${error}`);
  }
}

/** Books for readers who have run out of them. Once a day the first three take turns in front. */
export class BookShortage {
  books: BookItem[] = [];
  /** The place of the book in front. */
  front = 0;
  readonly #onColor: (color: Color) => void;
  #timers: ReturnType<typeof setTimeout>[] = [];

  constructor(onColor: (color: Color) => void) {
    this.#onColor = onColor;
    makeObservable(this, { books: observableRef, front: observable });
  }

  /** Shows the books of the last time, then those of now. Fails when nobody tells them. */
  async load() {
    const userId = (await ZqData.ktguid) ?? "";
    const kept = await Storage.getIfReady(LIST, inJson(one(Kept)));
    if (kept?.userId === userId) void this.#show(kept.books);
    const { data } = await api.bookShortageList();
    await this.#show(data.bookList);
    void Storage.setItem(LIST, JSON.stringify({ userId, books: this.books }));
    if (this.books.length >= SHOWN && (await this.#isFirstToday())) this.#turn();
  }

  end() {
    for (const timer of this.#timers) clearTimeout(timer);
  }

  async #isFirstToday() {
    const today = dateText();
    if ((await Storage.getIfReady(DATE, text)) === today) return false;
    void Storage.setItem(DATE, today);
    return true;
  }

  async #show(all: BookItem[]) {
    const books = all.filter(({ bookId }, i) => all.findIndex((book) => book.bookId === bookId) === i);
    runInAction(() => Object.assign(this, { books, front: 0 }));
    await Promise.all(books.slice(0, SHOWN).map(findColor));
    if (this.books === books) this.#tellColor();
  }

  #tellColor() {
    const book = this.books[this.front];
    try {
      if (book) this.#onColor(StringColor.from(book.bookColor));
    } catch (error) {
      ZqLogger.debug(`the shelf keeps its colour: ${error}`);
    }
  }

  #turn() {
    const bring = (front: number) => {
      runInAction(() => {
        this.front = front;
      });
      this.#tellColor();
    };
    bring(1);
    this.#timers = [setTimeout(bring, TURN, 2), setTimeout(bring, 2 * TURN, 0)];
  }
}
