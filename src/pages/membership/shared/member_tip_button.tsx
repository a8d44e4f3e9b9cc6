import { useState } from "react";
import { TipsButton } from "#components/tips/tips_button.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { remainCouponCardPoppedUp } from "../services/coupon.ts";

/** The bubble at a button that leads to the membership: a running offer, or else what the service says. */
export function MemberTipButton({ text }: { text?: string }) {
  const [hasOffer, setHasOffer] = useState(false);
  const check = async () => setHasOffer((await remainCouponCardPoppedUp()).countDownText !== "");
  const shown = hasOffer ? "限时特惠" : text;
  return (
    <VisibilityWrapper onVisible={() => void check()}>
      {shown ? <TipsButton type="primary" text={shown} /> : <span style={{ display: "block", width: 1, height: 1 }} />}
    </VisibilityWrapper>
  );
}
