import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "#components/book_item/book.ts";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./books_card.module.css";

interface BooksCardProps {
  finishFreeBooks: readonly Book[];
  selectedBooks: readonly Book[];
}

/** Books that members read for free. */
export function BooksCard({ finishFreeBooks, selectedBooks }: BooksCardProps) {
  const rows = [
    { books: finishFreeBooks, title: "完本免费", more: "站内完本畅读", module: "完结榜", rankId: "Finish_Gold" },
    { books: selectedBooks, title: "精品书库", more: "精品连载作品免费读", module: "会员榜", rankId: "yup_zq_hyyd_a" },
  ].filter(({ books }) => books.length > 0);
  if (!rows.length) return null;
  return (
    <section className={css.card}>
      {rows.map((row) => (
        <BookRow key={row.module} {...row} />
      ))}
    </section>
  );
}

interface BookRowProps {
  books: readonly Book[];
  title: string;
  /** Leads to the rank that they are from. */
  more: string;
  /** Its name in reports. */
  module: string;
  rankId: string;
}

function BookRow({ books, title, more, module, rankId }: BookRowProps) {
  const navigate = useNavigate();
  return (
    <>
      <Reportable data={new ReportableData({ module, element: "seeall" })}>
        {(node) => (
          <ModuleTitle
            title={title}
            titleSize={ppx(18)}
            actionTitle={more}
            actionIcon="link"
            onTapAction={node.onTap(() => navigate(`/rank?rankId=${rankId}`))}
          />
        )}
      </Reportable>
      <div className={css.row}>
        {books.map(({ bookId, bookName, authorName }, elementIndex) => {
          const book = { module, element: "bookcover", elementType: "bookid", elementId: bookId, elementIndex };
          return (
            <Reportable key={`${elementIndex} ${bookId}`} data={new ReportableData(book)} isVisibleReporter>
              {(node) => (
                <button type="button" className={css.book} onClick={node.onTap(() => navigate(`/book/${bookId}`))}>
                  <BookCover bookId={bookId} width={72} radius={8} />
                  <span className={css.name}>{bookName}</span>
                  <span className={css.author}>{authorName}</span>
                </button>
              )}
            </Reportable>
          );
        })}
      </div>
    </>
  );
}
