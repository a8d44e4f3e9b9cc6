import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { membershipStore } from "../services/membership_store.ts";
import css from "./pay_button.module.css";

/** Buys the chosen offer, or looks after one that has been paid for. */
export const PayButton = observer(function PayButton({ isOff, onTap }: { isOff: boolean; onTap: () => void }) {
  const { isMember, couponRemainTime, purchase } = membershipStore;
  const join = isMember ? "立即续费" : "立即开通";
  return (
    <div className={css.button}>
      <Button
        mode="linear"
        skin="primary"
        width="100%"
        size={couponRemainTime ? "max" : "lg"}
        disabled={isOff}
        text={purchase.isAwaited ? "网络异常，请点击刷新" : join}
        subText={purchase.isAwaited ? undefined : couponRemainTime}
        onTap={onTap}
      />
    </div>
  );
});
