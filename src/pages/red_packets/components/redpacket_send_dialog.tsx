import { observer } from "mobx-react-lite";
import { BalanceLine } from "#components/balances/balance_line.tsx";
import { type Balances, canPay } from "#components/balances/balances.ts";
import { Button } from "#components/button/button.tsx";
import { PayButton } from "#components/pay_button/pay_button.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { payments } from "#core/pay/payments.ts";
import { useBought } from "#core/pay/use_sale.ts";
import { usePageContext, usePopGuard } from "#toolkit/page_context.ts";
import type { NewRedpacket } from "../services/api.ts";
import { kindOf } from "../services/kinds.ts";
import { orderRedpacket, redpacketSale } from "../services/send_redpacket.ts";
import css from "./redpacket_send_dialog.module.css";

interface RedpacketSendDialogProps {
  packet: NewRedpacket;
  /** Where the phone keeps that it was tried. */
  place: string;
  balances: Balances;
}

/** The price, what the reader has, and the payment. Closes with "sent", or with "recharge" for one who lacks coins. */
export const RedpacketSendDialog = observer(function RedpacketSendDialog(props: RedpacketSendDialogProps) {
  const { packet, place, balances } = props;
  const context = usePageContext();
  usePopGuard(() => payments.standingOf(redpacketSale) !== "paying"); // the reader waits for the outcome
  useBought(redpacketSale, (bought) => {
    if (bought === place) context.close("sent"); // otherwise an earlier payment has ended
  });
  const order = async () => {
    const refuse = (reason?: string) => {
      context.close(); // the next tap on the form asks anew for what the reader has
      Toast.show(reason || "红包发送失败");
    };
    return { ...(await orderRedpacket(packet, place)), refuse };
  };
  return (
    <div className={css.sheet}>
      <h2>{kindOf(packet.ruleType)?.title ?? "红包"}</h2>
      <p>
        实付：<span className={css.price}>{packet.amountWithFee}墨柚币</span>
      </p>
      <BalanceLine {...balances} />
      {canPay(balances, packet.amountWithFee) ? (
        <PayButton sale={redpacketSale} size="max" text="确认支付" order={order} />
      ) : (
        <Button
          mode="linear"
          size="max"
          skin="primary"
          width="100%"
          text="余额不足，去充值"
          onTap={() => context.close("recharge")}
        />
      )}
    </div>
  );
});
