/*
 * Turns one search result into a card and sets up what surrounds it. `ResultRow` sorts items by
 * whether they hold a single `book`: those get a tap handler and reports with the chosen filters,
 * the others just a report scope, as their cards handle taps themselves. `Card` then picks the
 * component by `cardType`. The list takes `keyOf` and `sizeOf` from here too, so a new card type
 * touches the tables, the key and the switch together.
 */
import type { Book } from "#components/book_item/book.ts";
import { BookController, DefaultBookController } from "#components/book_item/controller.ts";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { Filters } from "../../services/api.ts";
import type { SearchResultItem } from "../../services/result_cards.ts";
import { SearchResultCard0, SearchResultCard1, SearchResultCard11 } from "./book_cards.tsx";
import { SearchResultCard3 } from "./search_result_card3.tsx";
import { SearchResultCard4 } from "./search_result_card4.tsx";
import { SearchResultCard5 } from "./search_result_card5.tsx";
import { SearchResultCard12 } from "./search_result_card12.tsx";
import { SearchResultCard15 } from "./search_result_card15.tsx";
import { SearchResultCard1001 } from "./search_result_card1001.tsx";
import { SearchResultCard1002 } from "./search_result_card1002.tsx";

interface ResultRowProps {
  item: SearchResultItem;
  /** The place in the list. */
  index: number;
  keyword: string;
  filters: Filters;
  onTapBook: (book: Book, isInBookshelf: boolean) => void;
}

/** What reports call the cards that are more than a row. */
const MODULES: Partial<Record<SearchResultItem["cardType"], string>> = {
  1: "onebook",
  3: "tag",
  4: "author",
  5: "role",
  11: "card",
  15: "booklist",
};

/**
 * Plain books, single matches and the types 1001 and 1002 have no entry in `SIZES` and count as
 * this high. The list passes the same number as its `itemSize`, so change both together.
 */
const BOOK = 116;
/** About how high the cards are that are more than a book, in the drawing. */
const SIZES: Partial<Record<SearchResultItem["cardType"], number>> = {
  3: 180,
  4: 190,
  5: 180,
  11: 200,
  12: 120,
  15: 240,
};

export const sizeOf = ({ cardType }: SearchResultItem) => SIZES[cardType] ?? BOOK;

/** What a row is about. */
export function keyOf(item: SearchResultItem) {
  // Comes first, as items with a `book` have no branch of their own below.
  if ("book" in item) return item.book.bookId;
  if (item.cardType === 3) return item.info.tagId;
  if (item.cardType === 4) return item.info.authorId;
  if (item.cardType === 5) return item.info.roleId;
  if (item.cardType === 11) return item.info.reason;
  // Types without an id of their own give their type number. The list adds the index, so a type 12
  // card in place 4 has the key "12-4", and equal ids in two places don't clash.
  return item.cardType === 15 ? item.info.bookListId : item.cardType;
}

/** One card of the results. */
export function ResultRow({ filters, onTapBook, ...card }: ResultRowProps) {
  const { item } = card;
  // Undefined for the types 0, 12, 1001 and 1002, which have no entry.
  const module = MODULES[item.cardType];
  if (!("book" in item)) {
    return (
      <Reportable data={new ReportableData({ module })}>
        <Card {...card} />
      </Reportable>
    );
  }
  // Values become strings for the report: a filter `{ a: 2 }` is told as `{ a: "2" }`.
  const chosen = Object.entries(filters).map(([key, value]) => [key, String(value)]);
  const controller: BookController = {
    ...BookController.book,
    // The flag can be true for plain rows alone. A single match passes false even when its book is
    // in the bookshelf, so the search page opens it without the "/0" that it adds for a true flag.
    onTap: (_, book) => onTapBook(book, item.cardType === 0 && book.isInBookshelf),
  };
  return (
    <DefaultBookController value={controller}>
      <ReportableBooks data={new ReportableData({ module, extend1: Object.fromEntries(chosen) })}>
        <Card {...card} />
      </ReportableBooks>
    </DefaultBookController>
  );
}

/**
 * Spreading the item hands its `info` and `books` on as props. The keyword goes just to the cards
 * that mark it, link with it or report it.
 */
function Card({ item, index, keyword }: Pick<ResultRowProps, "item" | "index" | "keyword">) {
  switch (item.cardType) {
    case 0:
      return <SearchResultCard0 book={item.book} index={index} keyword={keyword} />;
    case 1:
      return <SearchResultCard1 book={item.book} index={index} keyword={keyword} />;
    case 3:
      return <SearchResultCard3 {...item} />;
    case 4:
      return <SearchResultCard4 {...item} />;
    case 5:
      return <SearchResultCard5 {...item} />;
    case 11:
      return <SearchResultCard11 {...item} />;
    case 12:
      return <SearchResultCard12 {...item} keyword={keyword} />;
    case 15:
      return <SearchResultCard15 {...item} keyword={keyword} />;
    case 1001:
      return <SearchResultCard1001 {...item} />;
    case 1002:
      return <SearchResultCard1002 {...item} />;
  }
}
