import { useRef, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./buy_dialog.module.css";

/** In the app's own coins. */
interface Cost {
  bookPrice: number;
  balance: number;
}

interface BuyDialogProps extends Cost {
  buy: () => Promise<void>;
  /** Asked once the reader comes back from buying coins. */
  askAgain: () => Promise<Cost>;
}

/** The sheet in which a reader buys a whole book, or goes to buy coins when there are too few. */
export function BuyDialog({ buy, askAgain, ...known }: BuyDialogProps) {
  const { close } = usePageContext();
  const [isBuying, setBuying] = useState(false);
  const [{ bookPrice, balance }, setCost] = useState<Cost>(known);
  const isRecharging = useRef(false);
  const recharge = () => {
    isRecharging.current = true;
    ZqNavigator.navigateTo("/recharge");
  };
  const comeBack = () => {
    if (isRecharging.current) askAgain().then(setCost, defaultOnError);
  };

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
    <VisibilityWrapper onRevisible={comeBack}>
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
          onTap={canPay ? () => void buyAndClose() : recharge}
        />
      </div>
    </VisibilityWrapper>
  );
}
