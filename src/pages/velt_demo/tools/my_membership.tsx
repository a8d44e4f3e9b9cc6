import { MembershipFace } from "#pages/my/components/menbership.tsx";
import { SuperMemberInfo } from "#pages/my/services/models/user.ts";
import css from "./tools.module.css";

const CARDS = [
  [1, 1, "限时优惠", "立即续费"],
  [1, 0, "限时优惠", "复购特惠"],
  [0, 1, "限时优惠", "立即续费"],
  [0, 0, "限时优惠", "立即开通"],
  [1, 1, "", ""],
  [1, 0, "", ""],
  [0, 1, "", ""],
  [0, 0, "", ""],
] as const;

/** The membership's card on the reader's own page, for every kind of member. */
export default function MyMembership() {
  return (
    <div className={css.tool}>
      {CARDS.map(([isOldMember, isYearMember, memberBubble, memberButton], i) => {
        const card = { isOldMember, isYearMember, memberBubble, memberButton };
        const member = SuperMemberInfo.fromJson({ ...card, isShow: 1, desc: "全场95%女生", jumpText: "222" });
        return (
          <div key={i} style={{ width: "100%" }}>
            <small>{JSON.stringify(card)}</small>
            <MembershipFace member={member} onTap={() => {}} />
          </div>
        );
      })}
    </div>
  );
}
