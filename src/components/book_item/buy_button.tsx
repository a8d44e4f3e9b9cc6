import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { Button } from "#components/button/button.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { whoActs } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type Offer } from "./api.ts";
import type { Book } from "./book.ts";
import { buyBook } from "./buy_book.ts";
import { BuyDialog } from "./buy_dialog.tsx";

/** Offers a book for coins. What the service refuses is shown by the handler of uncaught errors. */
export const BuyButton = observer(function BuyButton({ book, ...place }: { book: Book } & Omit<Offer, "bookId">) {
  const context = usePageContext();
  const isBusy = useRef(false);
  const { isBought } = book;
  const offer = { ...place, bookId: book.bookId! };

  const buy = async () => void Toast.show(await buyBook(offer));

  async function open() {
    if (isBusy.current) return; // a second tap must not buy the book twice
    isBusy.current = true;
    try {
      if (!(await whoActs())) return;
      const ask = async () => (await api.getBuyBookInfo(offer)).data;
      const cost = await ask();
      if (!context.isInFront) return; // the reader has gone on
      let purchase: Promise<void> | undefined;
      const startPurchase = () => (purchase = buy());
      await Modal.bottomSheet(() => <BuyDialog {...cost} askAgain={ask} buy={startPurchase} />, context);
      await Promise.allSettled([purchase]); // it may outlast its sheet
    } finally {
      isBusy.current = false;
    }
  }
  return (
    <Button
      size="min"
      skin="primary"
      text={isBought ? "已购买" : "购买"}
      disabled={isBought}
      onTap={() => void open()}
    />
  );
});
