import { answer, by, int, model, one, raw, text } from "#core/model/decode.ts";
import { failKind } from "#core/model/decode_error.ts";

export class CloudConfigModel extends answer(raw) {}

/** A number that the configuration writes as a text. */
const ratio = by((found) => {
  const value = typeof found === "string" && found.trim() ? Number(found) : Number.NaN;
  return Number.isNaN(value) ? failKind("a text with a number", found) : value;
});

/** The badges beside members' names, in the present style and in the one before, for normal and for year members. */
export class Membership extends model({
  normalMembershipImg: text,
  yearMembershipImg: text,
  oldNormalMembershipImg: text,
  oldYearMembershipImg: text,
  normalMembershipImgRatio: ratio,
  yearMembershipImgRatio: ratio,
  oldMembershipImgRatio: ratio,
}) {}

/** The badge of a fan level. */
class FanslevelResource extends model({ fanslevel: int, fansName: text, fanslevelImg: text }) {}

/** A badge is found by its place: one that can't be read must not let the others move up. */
const badges = by((found) =>
  Array.isArray(found) ? found.map((level) => FanslevelResource.decode(level)) : failKind("a list", found),
);

/** A benefit of the membership, as a card. */
export class MembershipBenefitItem extends model({
  icon: text.or(""),
  title: text.or(""),
  subTitle: text.or(""),
  desc: text.or(""),
  imgUrl: text.or(""),
  btnText: text.or(""),
  btnLink: text.or(""),
  isYearMember: int.or(0),
}) {}

const benefits = by((found) => MembershipBenefitItem.multipleDecode(found));

/** What the module fetches at its start. */
export class Resource extends model({
  membership: one(Membership).required,
  fanslevel: badges,
  membershipBenefit: benefits,
  membershipBenefitWithZqIcon: benefits,
}) {}
