import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { useRoute } from "#toolkit/route.ts";
import css from "./buy_dialog.module.css";
import { api, type Offer } from "./src/api.ts";

interface BuyDialogProps {
  offer: Offer;
  /** In the app's own coins. */
  bookPrice: number;
  balance: number;
  onBought: () => void;
}

/** The sheet in which a reader buys a whole book, or goes to buy coins when there are too few. */
export function BuyDialog({ offer, bookPrice, balance, onBought }: BuyDialogProps) {
  const { navigator } = usePageContext();
  const sheet = useRoute()!;
  const [isBuying, setBuying] = useState(false);

  async function buy() {
    setBuying(true);
    try {
      const { msg = "" } = await api.buyBook(offer);
      navigator.remove(sheet); // the reader may have closed it, or opened something over it
      onBought();
      Toast.show(msg);
    } finally {
      setBuying(false);
    }
  }

  const canPay = balance >= bookPrice;
  return (
    <div className={css.dialog}>
      <div className={css.offer}>
        <h2>整本购买</h2>
        <p>{bookPrice} 墨柚币</p>
      </div>
      <p className={css.balance}>余额：{balance}墨柚币</p>
      <Button
        size="lg"
        mode="linear"
        skin="primary"
        width="100%"
        text={canPay ? "立即购买" : "余额不足去充值"}
        disabled={isBuying}
        onTap={canPay ? () => void buy() : () => ZqNavigator.navigateTo("/recharge")}
      />
    </div>
  );
}
