/*
 * Shows a gift code that equals or answers the search, with the covers and name of the books it
 * brings. The whole card leads to the gift page; its button is for show.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import texts from "#components/book_item/texts.module.css";
import { Button } from "#components/button/button.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { ResultOf } from "../../services/result_cards.ts";
import { CardFrame, ItemLabel, ItemName } from "./card_parts.tsx";
import css from "./cards.module.css";

/** A word that can be exchanged for a gift, such as books. */
export function SearchResultCard1001({ info }: ResultOf<1001>) {
  // The number of covers decides the look. With none, both the cover and the line with the book's
  // name are left out; one gives a single cover; three give a joint cover tagged "3本" and "等"
  // after the name.
  const { bookCoverList: bookIds, commandType, commandWord, bookName, desc, isMember } = info;
  const data = new ReportableData({
    element: "gifcode",
    elementType: "gifcodename",
    elementId: commandWord,
    extend1: { commandType },
  });
  // The code is encoded for the address but reported as it is. `inert` keeps the button from
  // taking focus or taps, so a tap there falls to the card around it.
  return (
    <CardFrame
      url={`/my/gift?id=${encodeURIComponent(commandWord)}`}
      data={data}
      className={`${css.divided} ${css.gift}`}
    >
      {bookIds.length === 1 && <BookCover bookId={bookIds[0]} width={63} isVipFree={isMember} />}
      {bookIds.length > 1 && <BookCover.multiple bookIds={bookIds} width={51} tag={`${bookIds.length}本`} />}
      <div className={css.about}>
        <div className={css.title}>
          <ItemName name={commandWord} />
          <ItemLabel text="兑换码" />
        </div>
        {bookIds.length > 0 && (
          <p className={css.giftBooks}>
            《<span>{bookName}</span>》{bookIds.length > 1 && "等"}
          </p>
        )}
        <p className={`${texts.text12} ${css.info}`}>{desc}</p>
      </div>
      <span inert>
        <Button size="sm" mode="linear" skin="primary" text="兑换" />
      </span>
    </CardFrame>
  );
}
