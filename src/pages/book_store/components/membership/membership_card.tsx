/*
 * Draws the card with the reader's picture, name and membership. Two sources meet here: `user`
 * comes from the page that was loaded, while the membership comes from the shared record, whose
 * changes the observer follows. `UserRow` gets both as props and chooses the badge, the
 * description and the button's text. The row handles no taps of its own; `MembershipUserGesture`
 * takes them.
 */
import { observer } from "mobx-react-lite";
import { Avatar } from "#components/avatar/avatar.tsx";
import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { ZqImage } from "#components/image/image.tsx";
import { asset } from "#core/asset.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { MemberTipButton } from "#pages/membership/shared/member_tip_button.tsx";
import type { MemberUserInfo } from "../../services/models/store_member.ts";
import css from "./membership_card.module.css";
import { isMember, MembershipInfo, memberColors } from "./membership_info.ts";

/**
 * Used while the service's description is missing or empty.
 */
const DESC = "平均为每位会员省41.9元/月";

/** The reader's membership card. Most of it lies under the benefits until the list is pulled down. */
export const MembershipCard = observer(function MembershipCard({ user }: { user?: Partial<MemberUserInfo> }) {
  // Must be read during the render: that is how the observer learns to draw the card again when
  // the record is replaced.
  const info = MembershipInfo.instance;
  const flower = usePictureUrl("/pictures/activity/member_flower.svg");
  const logo = usePictureUrl("/pictures/activity/member_logo.svg");
  return (
    <div className={css.card} style={memberColors(info)}>
      <ZqImage className={css.flower} src={flower} />
      <p className={css.slogan}>懂你的每一次心动</p>
      <ZqImage className={css.logo} src={logo} />
      <UserRow info={info} user={user} />
    </div>
  );
});

/**
 * Without a `user`, as before the page has come, the row shows a guest.
 */
function UserRow({ info, user = {} }: { info: MembershipInfo; user?: Partial<MemberUserInfo> }) {
  const { desc, jumpText, memberBubble, yearMemberStatus } = info;
  // A missing id gives NaN, which isn't greater than 0, so it counts as a guest just as "0" does;
  // "7" is logged in.
  const isLoggedIn = Number(user.userId) > 0;
  // The year is checked first and only for status 1. A member with status 2 gets the normal badge,
  // and a reader who is no member gets `false`, which means none.
  const badge = yearMemberStatus === 1 ? "year" : isMember(info) && "normal";
  // `jumpText` has one of two places: before the description for members, in the pill with its
  // bubble for others. If it is empty, both are left out.
  return (
    <div className={css.user}>
      <Avatar size={24} avatarUrl={user.avatar} pendantUrl={user.pendantUrl} />
      <div className={css.texts}>
        <p className={css.line}>
          <span className={css.name}>{isLoggedIn ? user.userName : "未登录"}</span>
          {isLoggedIn && badge && (
            <img src={asset(`resources/imgs/store-member-${badge}.png`)} alt="会员" className={css.badge} />
          )}
        </p>
        <p className={`${css.line} ${css.desc}`}>
          <span className={css.name}>
            {isMember(info) && jumpText ? `${jumpText} ` : ""}
            {desc || DESC}
          </span>
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
        </p>
      </div>
      {!isMember(info) && jumpText && (
        <span className={css.pill}>
          {jumpText}
          <span className={css.bubble}>
            <MemberTipButton text={memberBubble} />
          </span>
        </span>
      )}
    </div>
  );
}
