/*
 * Draws the results that are books: a plain row, the single best match, and a grid of books under
 * a reason. The first two leave reporting to the row that holds them, which wraps them in
 * `ReportableBooks` and sets what a tap does; the third brings its own `ReportableBooks`. All
 * names are passed in whole, and `SearchRichText` marks the keyword in those of the first two.
 */
import { observer } from "mobx-react-lite";
import type { Book } from "#components/book_item/book.ts";
import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import texts from "#components/book_item/texts.module.css";
import type { ResultOf } from "../../services/result_cards.ts";
import { SearchRichText } from "../search_rich_text.tsx";
import css from "./cards.module.css";

interface BookCardProps {
  book: Book;
  index: number;
  keyword: string;
}

/**
 * The two rows differ in one field: this one has the rank tag where the other has `addBookshelf`.
 */
const ROW = { authorName: true, bookStatus: true, wordsCount: true, rankTag: true };
const WITH_BUTTON = { authorName: true, bookStatus: true, wordsCount: true, addBookshelf: true };

/** A book that the keyword has found. */
export const SearchResultCard0 = observer(function SearchResultCard0({ book, index, keyword }: BookCardProps) {
  // A name or author equal to the whole keyword is a special case: the name then drops the
  // divider, the author gets the `whole` style. An author who merely contains the keyword stays
  // unmarked.
  const { bookName, authorName, isInBookshelf } = book;
  return (
    <LeftToRightBookItem
      book={book}
      index={index}
      fields={ROW}
      showDivider={bookName !== keyword}
      authorName={authorName === keyword ? <span className={css.whole}>{authorName}</span> : authorName}
      bookName={
        <span className={css.bookName}>
          <SearchRichText text={bookName} keyword={keyword} />
          {isInBookshelf && <span className={texts.text12}>已在书架</span>}
        </span>
      }
    />
  );
});

/** The one book that the reader most likely means. */
export const SearchResultCard1 = ({ book, index, keyword }: BookCardProps) => (
  <LeftToRightBookItem
    book={book}
    index={index}
    fields={WITH_BUTTON}
    bookName={<SearchRichText text={book.bookName} keyword={keyword} />}
  />
);

/** Books for one reason. */
export const SearchResultCard11 = ({ info, books }: ResultOf<11>) => (
  <div className={css.divided}>
    <p className={css.reason}>{info.reason}</p>
    <ReportableBooks>
      <BookItemsCol4 items={books} fields={{ tags: true }} />
    </ReportableBooks>
  </div>
);
