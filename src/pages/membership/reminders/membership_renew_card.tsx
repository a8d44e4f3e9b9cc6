import type { Book } from "#components/book_item/book.ts";
import { DefaultBookController } from "#components/book_item/controller.ts";
import { DiscountBookItem } from "#components/book_item/discount_book_item.tsx";
import { ReportableButton } from "#components/button/reportable.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { GiftPaper } from "../shared/gift_paper.tsx";
import css from "./reminders.module.css";

interface MembershipRenewCardProps {
  /** What the amount is. */
  caption?: string;
  /** What the membership saves: whole yuan, and what follows them. */
  amount?: string;
  amountTail?: string;
  /** What the reader would lose. */
  books?: readonly Book[];
}

/** Says what ends with the membership. Closes with true when the reader renews it. */
export function MembershipRenewCard({ caption, amount, amountTail, books = [] }: MembershipRenewCardProps) {
  const { close } = usePageContext();
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "bookstore_renew" })} isVisibleReporter>
      <GiftPaper>
        <p>{caption}</p>
        <p className={css.amount}>
          <b>{amount}</b>
          {amountTail}
        </p>
        <p className={css.loss}>您的会员即将到期{books.length > 0 && "，将无法享以下作品畅读"}</p>
        <div className={css.books}>
          <DefaultBookController value={{}}>
            {books.slice(0, 3).map((book) => (
              <DiscountBookItem key={book.bookId} book={book} withoutTheme />
            ))}
          </DefaultBookController>
        </div>
        <ReportableButton
          data={new ReportableData({ page: "bookstore_renew", element: "renew" })}
          mode="linear"
          skin="primary"
          text="立即续费"
          onTap={() => close(true)}
        />
      </GiftPaper>
    </Reportable>
  );
}
