import type { Book } from "#components/book_item/book.ts";
import type { BookList } from "#components/book_list/book_list.ts";
import { LikedStore } from "#components/like_button/liked_store.ts";
import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import type { BookListInfo } from "./models.ts";

/** What can change of a book in a list. */
interface KnownBook {
  /** What the list's owner says of it. */
  recommendation: string;
  isLiked: boolean;
  likeCount: number;
}

/** Every list has its own words and likes for a book. */
class BookStore extends LikedStore<KnownBook> {
  static keyOf = (listId: string, bookId = "") => `${listId} ${bookId}`;

  keep(listId: string, books: readonly Book[]) {
    for (const { bookId, recommend: recommendation, isLike, likeCount } of books) {
      const key = BookStore.keyOf(listId, bookId);
      this.learn(key, { recommendation, ...this.told(key, isLike === 1, likeCount) });
    }
  }
}

/** What is known of each list: the service's last word, and what the reader has changed since. */
export const bookListStore = new BaseStore<BookListInfo & { isDeleted: boolean }>();
export const bookStore = new BookStore();
export const { keyOf } = BookStore;

/** Whether its owner has deleted it here: lists that were loaded before still hold it. */
export const isDeleted = ({ bookListId }: BookList) => !!bookListStore.getItem(bookListId)?.isDeleted;

// Pages show old answers until they have loaded anew: these must not let the next reader act as the owner.
forgetWithReader(() => bookListStore.updateAll({ isOwner: 0, isCollect: false }));
