/*
 * Names the book that a code stands for, says that it is not free to read, and offers to open it.
 * Nothing is shelved here: `explain` in exchange.tsx calls `shelve` just before it opens this
 * dialog, and the button's words rely on that.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Exchange } from "../services/api.ts";
import css from "./gift_dialogs.module.css";

/** The code's book cannot be read for free. It is on the shelf all the same. */
export function ExchangeLimitDialog({ code, gift }: { code: string; gift: Exchange }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const { desc, items } = gift.booksInfo;
  // The list must not be empty: the `!` only quiets the type checker, and destructuring undefined
  // would throw. `explain` checks the length first. Of several books only the first is shown.
  const { bookId, bookName } = items[0]!;
  const read = () => {
    context.close();
    navigate(`/book/${bookId}/0`);
  };
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "giftcodeupper", pageId: code })} isVisibleReporter>
      <div className={css.dialog}>
        <h2>{desc}</h2>
        <BookCover bookId={bookId} width={75} radius={8} />
        <p className={css.name}>《{bookName}》</p>
        <p className={css.refusal}>本书不可享免费畅读权益</p>
        <ReportableButton
          data={new ReportableData({ element: "bookcover", elementType: "bookid", elementId: bookId })}
          isVisibleReporter
          skin="primary"
          text="已在书架，去阅读"
          onTap={read}
        />
      </div>
    </Reportable>
  );
}
