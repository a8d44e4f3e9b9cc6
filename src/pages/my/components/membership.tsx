import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { isLogin } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { MemberTipButton } from "#pages/membership/shared/member_tip_button.tsx";
import type { SuperMemberInfo } from "../services/models/user.ts";
import { myStore } from "../services/my_store.ts";
import css from "./membership.module.css";

/** The way to the membership, in the service's words. */
export const Membership = observer(function Membership() {
  const { user, hasFailed, visitors } = myStore;
  if (!user && !hasFailed) return <div className={css.room} />;
  const member = user?.superMemberInfo;
  if (member?.isShow !== 1) return <div className={css.none} />;
  return <MembershipWay member={member} isVisitor={!!visitors?.isVisitorsLogIn} />;
});

interface MembershipWayProps {
  member: SuperMemberInfo;
  /** Guests may buy on this iPhone. */
  isVisitor: boolean;
}

export function MembershipWay({ member, isVisitor }: MembershipWayProps) {
  const navigate = useNavigate();
  const open = async () => {
    if (!isVisitor && !(await isLogin({ needLogin: false }))) {
      if (await isLogin()) await myStore.load().catch(defaultOnError);
      return; // their own card may say something else
    }
    const isOld = member.isOldMember === 1 && !isVisitor;
    navigate(isOld ? "/my/membership?origin=user" : "/my/upgraded/membership");
  };
  return (
    <Reportable data={new ReportableData({ element: "newmembershipenter" })} isVisibleReporter>
      {(node) => <MembershipFace member={member} onTap={node.onTap(() => void open())} />}
    </Reportable>
  );
}

function MembershipFace({ member, onTap }: { member: SuperMemberInfo; onTap: () => void }) {
  const { desc, jumpText = "平均节省41.90元/月", isYearMember, memberButton, memberBubble } = member;
  const look = isYearMember === 1 ? "year" : "normal";
  return (
    <button type="button" className={`${css.card} ${css[look] ?? ""}`} onClick={onTap}>
      <ZqImage className={css.background} src={`resources/imgs/my_membership_${look}_bg.png`} />
      <span className={css.text}>
        <span className={css.words}>
          {desc && <span>{desc}</span>}
          {jumpText}
        </span>
        <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </span>
      {memberButton ? (
        <span className={css.button}>
          {memberButton}
          <span className={css.bubble}>
            <MemberTipButton text={memberBubble} />
          </span>
        </span>
      ) : (
        <ZqImage className={css.bird} src={`resources/imgs/upgraded_membership_${look}_bird.png`} fit="contain" />
      )}
    </button>
  );
}
