/*
 * Shows loaded books in many layouts on one page. The books are dealt out in consecutive slices,
 * copied and filled with the same sample details, so that each layout has its own books and enough
 * text to display. Controllers around the layouts decide what a tap does; within the list layouts
 * it just logs the book and its index.
 */
import { useMemo } from "react";
import { Book } from "#components/book_item/book.ts";
import {
  BookItemsBuyable,
  BookItemsCol1,
  BookItemsRow1,
  BookItemsTop1Col2,
  BookItemsTop1Col4,
} from "#components/book_item/book_items.tsx";
import { BookSlideTransition } from "#components/book_item/book_slide_transition.tsx";
import { type BookSlot, DefaultBookController, DefaultBooksController } from "#components/book_item/controller.ts";
import { DiscountBookItem } from "#components/book_item/discount_book_item.tsx";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { BookItemsRankSimple, BookItemsRankTop1Col1 } from "#components/book_item/rank_book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { Page } from "#components/page/page.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { useBooks } from "../services/use_books.ts";
import css from "./book_item.module.css";

/**
 * Laid over each dealt copy, so these values win over the loaded ones. The long author name and
 * the seven tags show how a layout copes with too much text.
 */
const MORE = {
  authorName: "一位名字长得一行放不下的作者",
  bookStatusStr: "连载",
  wordsCountStr: "125万",
  lastUpdateTimeStr: "30分钟前",
  tags: ["豪门", "现言", "甜文", "纯爱", "标签5", "标签6", "标签7"],
  normalPrice: 25,
  disPrice: 9.9,
  bookPrice: "25",
  isBuy: 0,
  isVipFree: false,
  reasonTag: "",
  reason: "",
  channelCopywriting: "",
};

/** In a layout a tap only says which book it was. */
const saying = {
  // Each item gets a controller of its own, because the handler has to know that item's index.
  itemWrapper: ({ items, index, buildItem }: BookSlot) => (
    <DefaultBookController value={{ onTap: (_, { bookId }) => ZqLogger.debug(`bookId: ${bookId}, index: ${index}`) }}>
      {buildItem(items[index]!, index)}
    </DefaultBookController>
  ),
};

const WAVED_OFF = { authorName: true, bookStatus: true, wordsCount: true, unlike: true, addBookshelf: true };

/** Gives the next books, as many as are wanted; no two layouts share one. */
function dealer(books: readonly Book[]) {
  // Shared by all calls of the returned function, so the order of the calls decides which books a
  // layout gets.
  let next = 0;
  // Copies into a new Book and leaves the loaded one unchanged. Later sources win: MORE covers the
  // book's values, and rankNum covers both. As i counts within the slice, ranks start at 1 for
  // each layout. The tags array is the same object in all copies.
  const make = (book: Book, i: number) => Object.assign(new Book(), book, MORE, { rankNum: i + 1 });
  // The start is read before the assignment moves it: the first take(3) gives books 0 to 2 and
  // sets next to 3, the second gives 3 to 5. Past the end, slice returns fewer books or none
  // instead of throwing.
  return (count: number) => books.slice(next, (next += count)).map(make);
}

/**
 * Properties are evaluated from top to bottom, so moving one changes which books the later ones
 * get. Together they take 53 books. The ranks have the lengths 4, 3 and 2, which have to differ
 * because the length serves as the key of each ranking.
 */
const listsOf = (take: (count: number) => Book[]) => ({
  small: take(3),
  large: take(3),
  buyable: take(4),
  strip: take(10),
  simple: take(7),
  ranks: [take(4), take(3), take(2)],
  inTwo: take(4),
  inFour: take(8),
  outlined: take(2),
  plain: take(1),
  still: take(1),
  last: take(1),
});

const Gifts = ({ books, width }: { books: Book[]; width: 60 | 72 }) => (
  <div className={css.wrap}>
    {books.map((book) => (
      <DiscountBookItem key={book.bookId} book={book} width={width} />
    ))}
  </div>
);

function Rows({ books }: { books: Book[] }) {
  // Deals again only when the books change; otherwise each render would create new copies and hand
  // all layouts new props.
  const lists = useMemo(() => listsOf(dealer(books)), [books]);
  // This is the 52nd book and the next one the 53rd. Both are used below with a non-null
  // assertion, which counts on at least 53 loaded books.
  const [still] = lists.still;
  const [last] = lists.last;
  return (
    <>
      <DefaultBookController value={{}}>
        <Gifts books={lists.small} width={60} />
        <Gifts books={lists.large} width={72} />
      </DefaultBookController>
      <DefaultBooksController value={saying}>
        <BookItemsBuyable items={lists.buyable} recPageName="demo" recName="demo" />
        <BookItemsRow1 items={lists.strip} />
        <BookItemsRankSimple items={lists.simple} />
        <Grid columns={2} separator={BookItemsRankTop1Col1.itemDivider}>
          {lists.ranks.map((books) => (
            <BookItemsRankTop1Col1 key={books.length} rankName="勤奋榜" items={books} />
          ))}
        </Grid>
        <BookItemsTop1Col2 items={lists.inTwo} />
        <BookItemsTop1Col4 items={lists.inFour} />
        <BookItemsCol1 items={lists.outlined} fields={{ outlineTags: true, lastUpdateTime: true }} />
        <BookItemsCol1 items={lists.plain} fields={{ authorName: true, wordsCount: true, tags: true }} />
      </DefaultBooksController>
      <DefaultBookController value={{}}>
        <LeftToRightBookItem book={still!} fields={{ bookStatus: true, wordsCount: true, tags: true }} />
      </DefaultBookController>
      <ReportableBooks>
        <BookSlideTransition book={last!}>
          <LeftToRightBookItem book={last!} fields={WAVED_OFF} />
        </BookSlideTransition>
      </ReportableBooks>
    </>
  );
}

/** Books in every form and layout. */
export default function BookItems() {
  const books = useBooks();
  // The rows are mounted once there are books, so the dealing does not start from an empty list.
  return (
    <Page title="BookItem Demo">
      <div className={css.rows}>{books.length > 0 && <Rows books={books} />}</div>
    </Page>
  );
}
