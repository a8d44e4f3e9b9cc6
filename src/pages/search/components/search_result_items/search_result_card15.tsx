/*
 * Shows one book list with a few of its books and, when more lists match, a link to them all. The
 * list's head and books sit inside a `CardFrame` that opens the list, while the link to the other
 * lists stands outside it, so that its tap is not also one on the card. The address and report
 * helpers are exported for the rows that show a book list by itself.
 */
import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import texts from "#components/book_item/texts.module.css";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { TapName } from "#components/link/tap_area.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { ResultOf } from "../../services/result_cards.ts";
import { SearchRichText } from "../search_rich_text.tsx";
import { CardFrame, ItemLabel, ItemLink } from "./card_parts.tsx";
import css from "./cards.module.css";

/**
 * However many books come with the list, the grid gets the first four; the text beside the title
 * gives the full `bookCount`.
 */
const SHOWN = 4;
const ALL = new ReportableData({ element: "morebooklist" });

/** What reports of a book list say. */
export const booklistData = (elementId: string) =>
  new ReportableData({ element: "booklist", elementType: "booklistid", elementId });

/**
 * The keyword travels along in the query and is encoded, while the id goes into the path
 * unchanged.
 */
export const booklistUrl = (bookListId: string, keyword: string) =>
  `/booklist/${bookListId}?keyword=${encodeURIComponent(keyword)}`;

/** A book list with its first books, and the way to all lists that the keyword has found. */
export function SearchResultCard15({ info, books, keyword }: ResultOf<15> & { keyword: string }) {
  // `bookListCnt` counts lists and `bookCount` the books in this one. The link needs at least two
  // lists: with 1 it is left out, with 2 it reads "查看全部2个书单".
  const { bookListId, bookListName, bookListDesc, bookCount, bookListCnt } = info;
  return (
    <div className={css.divided}>
      <CardFrame url={booklistUrl(bookListId, keyword)} data={booklistData(bookListId)}>
        <div className={`${css.head} ${css.booklist}`}>
          <div className={css.title}>
            <h3 className={`${texts.text16} ${texts.upTo2} ${css.listName}`}>
              <TapName>
                <SearchRichText text={bookListName} keyword={keyword} />
              </TapName>
              <ItemLabel text="书单" />
            </h3>
            <ItemLink text={`全部${bookCount}本`} />
          </div>
          <p className={`${texts.text12} ${css.info}`}>{bookListDesc}</p>
        </div>
        <ReportableBooks>
          <BookItemsCol4 items={books.slice(0, SHOWN)} fields={{ tags: true }} />
        </ReportableBooks>
      </CardFrame>
      {bookListCnt > 1 && (
        <ReportableLink url={`/search/${encodeURIComponent(keyword)}/booklist`} data={ALL} className={css.more}>
          查看全部{bookListCnt}个书单
        </ReportableLink>
      )}
    </div>
  );
}
