import { observer } from "mobx-react-lite";
import { useEffect, useMemo } from "react";
import { Button } from "#components/button/button.tsx";
import { useScroller } from "#components/scroller/scroller.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { boughtBooks } from "#core/store/known_books.ts";
import { type Actor, whoActs } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Offer } from "./api.ts";
import type { Book } from "./book.ts";
import { BookSale } from "./book_sale.ts";
import { BuyDialog } from "./buy_dialog.tsx";

interface BuyButtonProps extends Omit<Offer, "bookId"> {
  book: Book;
}

/** Offers a book for coins. */
export const BuyButton = observer(function BuyButton({ book, recPageName, recName }: BuyButtonProps) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const list = useScroller();
  const { isBought } = book;
  const bookId = book.bookId!;
  const sale = useMemo(
    () => new BookSale({ recPageName, recName, bookId }, () => list?.requestRefresh({ needMove: false })),
    [recPageName, recName, bookId, list],
  );
  useEffect(() => {
    if (book.isBuy === 1) boughtBooks.set(bookId, true); // for a payment from before the module was started anew, too
  }, [book, bookId]);

  async function open(buyer: Actor) {
    await sale.load();
    if (context.isInFront && buyer.isPresent) await Modal.bottomSheet(() => <BuyDialog sale={sale} />, context);
  }
  const tap = async () => {
    const buyer = await whoActs();
    if (buyer) await taps.run(() => open(buyer));
  };
  return (
    <Button
      size="min"
      skin="primary"
      text={isBought ? "已购买" : "购买"}
      disabled={isBought || taps.isRunning}
      onTap={() => void tap().catch(defaultOnError)}
    />
  );
});
