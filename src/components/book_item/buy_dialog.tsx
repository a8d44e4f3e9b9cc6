import { useState } from "react";
import { Button } from "#components/button/button.tsx";
import { useForgetWithReader } from "#core/user/reader.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./buy_dialog.module.css";

interface BuyDialogProps {
  /** In the app's own coins. */
  bookPrice: number;
  balance: number;
  buy: () => Promise<void>;
}

/** The sheet in which a reader buys a whole book, or goes to buy coins when there are too few. */
export function BuyDialog({ bookPrice, balance, buy }: BuyDialogProps) {
  const { close } = usePageContext();
  useForgetWithReader(() => close()); // it was opened by somebody else
  const [isBuying, setBuying] = useState(false);

  async function buyAndClose() {
    setBuying(true);
    try {
      await buy();
      close();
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
        onTap={canPay ? () => void buyAndClose() : () => ZqNavigator.navigateTo("/recharge")}
      />
    </div>
  );
}
