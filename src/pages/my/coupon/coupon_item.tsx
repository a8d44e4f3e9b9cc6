import { Button } from "#components/button/button.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { Coupon } from "../services/coupon_api.ts";
import css from "./coupon.module.css";

interface CouponItemProps {
  coupon: Coupon;
  type: string;
  /** It is to be used for a book. */
  isForBook: boolean;
  onUse: () => void;
}

export function CouponItem({ coupon, type, isForBook, onUse }: CouponItemProps) {
  const isUnusable = isForBook && coupon.isAvailable === 0;
  return (
    <div className={`${css.coupon} ${type === "0" ? css.valid : ""} ${isUnusable ? css.unusable : ""}`}>
      <div className={css.top}>
        <div>
          <h2>{coupon.couponName}</h2>
          <p>
            {type === "1" ? "使用时间：" : "有效期至："}
            {coupon.expiredTime}
          </p>
        </div>
        {type === "0" && (
          <Button
            size="sm"
            skin="primary"
            width={ppx(72)}
            text={isForBook ? "兑换" : "去使用"}
            onTap={() => isUnusable || onUse()}
          />
        )}
        {type === "2" && <span>已过期</span>}
      </div>
      <div className={css.remark}>
        {isUnusable && (
          <p className={css.why}>
            <SvgIcon name="resources/icons/coupon_info.svg" width={ppx(12)} color="var(--color2)" /> 不可用原因
          </p>
        )}
        <p>{coupon.remark}</p>
      </div>
    </div>
  );
}
