import { MembershipWay } from "#pages/my/components/membership.tsx";
import { SuperMemberInfo } from "#pages/my/services/models/user.ts";
import css from "./my_membership.module.css";

const GIRLS = "全场95%女生";

/** Old member, member for a year, its own text, bubble, button, and whether guests may buy on this iPhone. */
const CARDS = [
  [1, 1, GIRLS, "限时优惠", "立即续费", true],
  [1, 0, "111", "限时优惠", "复购特惠", false],
  [0, 1, "111", "限时优惠", "立即续费", true],
  [0, 0, "111", "限时优惠", "立即开通", false],
  [1, 1, "111", "", "", false],
  [1, 0, GIRLS, "", "", false],
  [0, 1, "111", "", "", true],
  [0, 0, "111", "", "", false],
] as const;

/** The membership's card on the reader's own page, for every kind of member. */
export default function MyMembership() {
  return (
    <div className={css.cards}>
      {CARDS.map(([isOldMember, isYearMember, desc, memberBubble, memberButton, isVisitor], i) => {
        const card = { isOldMember, isYearMember, memberBubble, memberButton };
        const member = SuperMemberInfo.fromJson({ ...card, isShow: 1, desc, jumpText: "222" });
        return (
          <div key={i}>
            <p>
              isOldMember:{isOldMember}, desc:111, jumpText:222, isYearMember: {isYearMember}, memberBubble:
              {memberBubble}, memberButton:{memberButton}
            </p>
            <MembershipWay member={member} isVisitor={isVisitor} />
          </div>
        );
      })}
    </div>
  );
}
