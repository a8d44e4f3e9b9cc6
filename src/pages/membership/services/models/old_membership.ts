import { answer, int, model, one, text, yes } from "#core/model/decode.ts";
import { Product } from "./membership_info.ts";

class OldPeriod extends model({
  first: one(Product).required,
  firstAuto: one(Product).required,
  auto: one(Product).required,
  card: one(Product).required,
}) {}

/** The card that is no longer sold, as its holder has it. */
export class OldMembership extends model({
  status: text,
  amount: text,
  contractStatus: yes,
  nextDeductTime: text,
  contractCode: text,
  /** 1: a card for a year. Any other than 0 still gives its benefits the look of one. */
  isYearMembership: int,
  /** What takes the place of its products when the reader changes to the new card. */
  updateProductId: one(model({ month: text, quarter: text, year: text })).required,
  deductAmount: text,
  expiredTime: int,
  product: one(
    model({
      quarter: one(OldPeriod).required,
      month: one(OldPeriod).required,
      year: one(OldPeriod).required,
    }),
  ).required,
  userName: text,
  channelId: int,
}) {}
export class OldMembershipInfoModel extends answer(
  one(model({ normalMembership: one(OldMembership).required })).required,
) {}

/** What changing to the new card brings, in days. */
export class UpgradeInfo extends model({
  originalFreeDays: int.or(0),
  originalPrepayDays: int.or(0),
  targetFreeDays: int.or(0),
  targetPrepayDays: int.or(0),
  originalContractProductId: text,
}) {}
export class UpgradeInfoModel extends answer(one(model({ memberUpgradeInfo: one(UpgradeInfo) })).required) {}
