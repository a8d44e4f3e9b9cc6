import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Button, type ButtonProps } from "#components/button/button.tsx";
import { payments } from "#core/pay/payments.ts";
import { type Order, type Sale, WORDS } from "#core/pay/sale.ts";
import { useSale } from "#core/pay/use_sale.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./pay_button.module.css";

interface PayButtonProps extends Omit<ButtonProps, "onTap"> {
  sale: Sale;
  /** What is to be paid for, asked after a tap of somebody who may pay. Nothing when they don't want it. */
  order: () => Promise<Order | undefined>;
}

/**
 * The button that sells something. While a payment for it is open it says how that stands, and a tap looks after it: see `Sale`.
 * It brings the log-in, drops double taps, and tells what has failed.
 *
 *     <PayButton sale={membership} text="立即开通" order={order} />
 */
export const PayButton = observer(function PayButton({ sale, order, disabled, ...look }: PayButtonProps) {
  const page = usePageContext();
  const { standing, text, isOff, sell } = useSale(sale);
  useEffect(() => payments.sayOn(page, sale), [page, sale]);
  const words = (standing === "paid" || standing === "unknown") && { ...WORDS, ...sale.words }[standing];
  return (
    <>
      <Button
        mode="linear"
        size="lg"
        skin="primary"
        width="100%"
        {...look}
        {...(standing && { text, subText: undefined, children: <span className={css.standing}>{text}</span> })}
        disabled={(disabled && !standing) || isOff}
        onTap={() => sell(order)}
      />
      {words && <p className={css.words}>{words}</p>}
    </>
  );
});
