/*
 * Draws a found book list as one row: name, owner and counts on one side, several covers on the
 * other. Address and report data come from the functions that the book list card in the mixed
 * results uses, so both lead to the same page and report alike. The covers are pictures without
 * book items, so the row holds no book taps of its own.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import texts from "#components/book_item/texts.module.css";
import { Facts } from "#components/book_item/texts.tsx";
import type { FoundBooklist } from "../../services/models.ts";
import { CardFrame, ItemName } from "./card_parts.tsx";
import css from "./cards.module.css";
import { booklistData, booklistUrl } from "./search_result_card15.tsx";

/** One of the book lists that a keyword has found. */
export function SearchBooklistItem({ booklist, keyword }: { booklist: FoundBooklist; keyword: string }) {
  const { bookListId, bookListName, ownerName, bookCntStr, collectCntStr, bookCoverList } = booklist;
  return (
    <CardFrame
      url={booklistUrl(bookListId, keyword)}
      data={booklistData(bookListId)}
      className={`${css.divided} ${css.booklistRow}`}
    >
      <div className={css.about}>
        <ItemName name={bookListName} keyword={keyword} />
        <p className={`${texts.text12} ${css.info}`}>{ownerName}</p>
        <Facts>{[`${bookCntStr}本`, `${collectCntStr}人收藏`]}</Facts>
      </div>
      <BookCover.multiple bookIds={bookCoverList} width={63} />
    </CardFrame>
  );
}
