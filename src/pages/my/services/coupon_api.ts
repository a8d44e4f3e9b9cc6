import { get } from "#core/http/http.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

export class Coupon extends model({
  couponId: text.or(""),
  detailId: text.or(""),
  couponName: text,
  remark: text,
  /** As the service words it. */
  expiredTime: text,
  /** 0: it does not fit the book. */
  isAvailable: int,
  /** Where it can be used. */
  actionUrl: text,
}) {}
class UserCouponModel extends answer(one(model({ isLast: int, items: list(Coupon).required })).required) {}

export const api = {
  /** `type`: "0" those that hold, "1" used, "2" expired. */
  getUserCoupon: (bookId: string | undefined, pageIndex: number, type: string) =>
    get("/api/v1/coupon/getUserCoupon", UserCouponModel, { type, bookId: bookId ?? null, pageIndex, pageSize: 20 }),
};
