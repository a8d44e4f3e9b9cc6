import { observer } from "mobx-react-lite";
import { type CSSProperties, useEffect, useEffectEvent, useState } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { individualization } from "#core/storage/individualization.ts";
import type { Color } from "#core/theme/string_color.ts";
import { useOfReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { BookShortage } from "./book_shortage.ts";
import css from "./book_shortage_view.module.css";

const data = new ReportableData({ element: "bookshort" });
const COVERS = 3;

/** Gives the app's own page the books, and the one to begin with. */
function openShortage({ books, front }: BookShortage) {
  const bookItems = books.map(({ bookId, authorName, bookName, bookStatusStr, desc, tags, intelliRecomInfoStr }) => ({
    bookId,
    authorName,
    bookName,
    statusDesc: bookStatusStr,
    desc,
    tags,
    recommandStr: intelliRecomInfoStr,
  }));
  void hibridge.invoke("/bookshelf/shortage", { position: String(front), bookItems: JSON.stringify(bookItems) });
}

/** Covers of books that the reader may like, and a word on the one in front. */
export const BookShortageView = observer(function BookShortageView({ onColor }: { onColor: (color: Color) => void }) {
  const tellColor = useEffectEvent(onColor);
  const [shortage] = useState(() => new BookShortage((color) => tellColor(color)));
  useEffect(() => {
    void individualization.read();
    return () => shortage.end();
  }, [shortage]);
  const stay = (error: unknown) => ZqLogger.debug(`the books for the shortage stay as they are: ${error}`);
  useOfReader(() => shortage.load(), { onFailure: stay });
  const { recommend: isPersonal } = individualization;

  const { books, front } = shortage;
  const book = books[front];
  const place = (index: number) => (index - front + COVERS) % COVERS;
  return (
    <div className={css.place}>
      {book && (
        <Reportable data={data}>
          {(node) => (
            <button type="button" className={css.block} onClick={node.onTap(() => openShortage(shortage))}>
              <span className={css.covers} style={{ "--count": Math.min(books.length, COVERS) } as CSSProperties}>
                {books.slice(0, COVERS).map(({ bookId }, i) => (
                  <span key={bookId} className={css.cover} style={{ "--place": place(i) } as CSSProperties}>
                    <BookCover bookId={bookId} width={60} />
                  </span>
                ))}
                <span className={css.count}>共{books.length}本</span>
              </span>
              <span className={css.texts}>
                <b>{book.bookName}</b>
                <span>{isPersonal ? book.recommendStr : isPersonal === false && book.tags.slice(0, 3).join(" ")}</span>
              </span>
            </button>
          )}
        </Reportable>
      )}
    </div>
  );
});
