import { useReducer, useRef } from "react";
import { Button } from "#components/button/button.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { isLogin } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { useRoute } from "#toolkit/route.ts";
import type { Book } from "./book.ts";
import { BuyDialog } from "./buy_dialog.tsx";
import { api, type Offer } from "./src/api.ts";

/** Offers a book for coins. What the service refuses is shown by the handler of uncaught errors. */
export function BuyButton({ book, ...place }: { book: Book } & Omit<Offer, "bookId">) {
  const context = usePageContext();
  const page = useRoute();
  const isOpening = useRef(false);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isBought = book.isBuy === 1;

  function own() {
    book.isBuy = 1;
    redraw();
  }

  async function open() {
    if (!(await isLogin())) return;
    const offer = { ...place, bookId: book.bookId! };
    const { data } = await api.getBuyBookInfo(offer);
    if (context.navigator.top !== page) return; // the reader has gone on
    await Modal.bottomSheet(() => <BuyDialog {...data} offer={offer} onBought={own} />, context);
  }

  async function openOnce() {
    if (isOpening.current) return;
    isOpening.current = true;
    await open().finally(() => {
      isOpening.current = false;
    });
  }
  return (
    <Button
      size="min"
      skin="primary"
      text={isBought ? "已购买" : "购买"}
      disabled={isBought}
      onTap={() => void openOnce()}
    />
  );
}
