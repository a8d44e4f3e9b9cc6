import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "#components/book_item/book.ts";
import { ReportableButton } from "#components/button/reportable.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./detainment_on_pop.module.css";

const join = new ReportableData({ element: "newmembership" });
const leave = new ReportableData({ element: "close" });

interface DetainmentOnPopProps {
  books: readonly Book[];
  /** What the books cost readers who are no members, in yuan. */
  price?: string;
  /** Where it is shown, for reports. */
  origin?: "member" | "bookshelf";
}

/**
 * A dialog's content: what books would cost a reader who leaves without the membership. The dialog closes with true when
 * they want it after all, and with false when they leave.
 */
export function DetainmentOnPop({ books, price: total, origin = "member" }: DetainmentOnPopProps) {
  const price = total || "0.0";
  const { close } = usePageContext();
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "remain", pageId: origin })} isVisibleReporter>
      <div className={css.card}>
        <h2 className={css.title}>以下作品{price}元,会员免费读</h2>
        <p className={css.more}>更有全场会员书等你畅读</p>
        <div className={css.books}>
          {books.map((book, i) => (
            <PricedBook key={i} book={book} />
          ))}
        </div>
        <ReportableButton data={join} mode="linear" skin="primary" size="lg" width="100%" onTap={() => close(true)}>
          <span className={css.join}>
            <ZqImage src="resources/imgs/upgraded_membership_year_crown.png" width={ppx(18)} height={ppx(18)} />
            开通会员免费读
          </span>
        </ReportableButton>
        <ReportableButton
          data={leave}
          size="lg"
          width="100%"
          text={`放弃节省${price}元,退出`}
          onTap={() => close(false)}
        />
      </div>
    </Reportable>
  );
}

const PricedBook = ({ book: { bookId, bookName, tag, rankNum, bookPrice } }: { book: Book }) => (
  <Reportable data={new ReportableData({ element: "bookcover", elementId: bookId })} isVisibleReporter>
    <div className={css.book}>
      <BookCover bookId={bookId} width={72} radius={8} tag={tag} rankNum={rankNum} />
      <span className={css.name}>{bookName}</span>
      <s className={css.price}>{bookPrice || "0.0"}元</s>
    </div>
  </Reportable>
);
