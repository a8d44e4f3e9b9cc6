/*
 * Asks the reader to confirm a payment and closes the page with what came of it. One `paying`
 * guard serves the button, which is disabled while a payment runs, and the pop guard, which holds
 * the page meanwhile. Whether the button pays or leads to buying coins depends on the balances
 * against the price with its fee.
 */
import { observer } from "mobx-react-lite";
import { BalanceLine } from "#components/balances/balance_line.tsx";
import { type Balances, canPay } from "#components/balances/balances.ts";
import { Button } from "#components/button/button.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { usePageContext, usePopGuard } from "#toolkit/page_context.ts";
import type { NewRedpacket } from "../services/api.ts";
import { kindOf } from "../services/kinds.ts";
import { sendRedpacket } from "../services/send_redpacket.ts";
import css from "./redpacket_send_dialog.module.css";

interface RedpacketSendDialogProps {
  packet: NewRedpacket;
  balances: Balances;
}

/** The price, what the reader has, and the payment. Closes with "sent", or with "recharge" for one who lacks coins. */
export const RedpacketSendDialog = observer(function RedpacketSendDialog(props: RedpacketSendDialogProps) {
  const { packet, balances } = props;
  const context = usePageContext();
  const paying = useOneAtATime();
  usePopGuard(() => !paying.isRunning); // the reader waits for the outcome, which requests always have

  const pay = async () => {
    try {
      // Gives "sent", "unknown" or an object with a `refusal`, and the order of the checks below
      // relies on that: once the two words are ruled out, `refusal` can be read.
      const outcome = await Loading.during(context, sendRedpacket(packet));
      // Returns before the close, so the sheet stays and the next tap sends the very same `packet`
      // again.
      if (outcome === "unknown") return Toast.show("网络不稳定，请再点一次确认，不会重复扣款");
      if (outcome !== "sent") Toast.show(outcome.refusal);
      else if (context.isGone) Toast.show("红包发送成功"); // no page is left to say so
      // Reached for "sent" and for a refusal alike, so whoever opened the sheet may get the
      // refusal object too.
      context.close(outcome);
    } catch (error) {
      // An error closes the sheet without a result, which tells it apart from the other ways out,
      // and only then is it reported.
      context.close();
      defaultOnError(error);
    }
  };
  const look = { mode: "linear", size: "max", skin: "primary", width: "100%" } as const;
  return (
    <div className={css.sheet}>
      <h2>{kindOf(packet.ruleType)?.title ?? "红包"}</h2>
      <p>
        实付：<span className={css.price}>{packet.amountWithFee}墨柚币</span>
      </p>
      <BalanceLine {...balances} />
      {canPay(balances, packet.amountWithFee) ? (
        <Button {...look} text="确认支付" disabled={paying.isRunning} onTap={() => void paying.run(pay)} />
      ) : (
        <Button {...look} text="余额不足，去充值" onTap={() => context.close("recharge")} />
      )}
    </div>
  );
});
