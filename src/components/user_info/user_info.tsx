import type { MouseEvent, ReactNode } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { User, UserFields } from "./user.ts";
import { UserAvatar } from "./user_avatar.tsx";
import { UserBadges } from "./user_badges.tsx";
import css from "./user_info.module.css";

const AVATAR_SIZES = { lsm: 16, sm: 20, md: 24, lg: 32, max: 44 };

interface UserInfoProps {
  user: User;
  /** Of the avatar and the name. */
  size?: keyof typeof AVATAR_SIZES;
  /** Sets the name in the serif of the books. */
  isTitle?: boolean;
  nameColor?: string;
  /** Which marks stand beside the name; none without it. */
  fields?: UserFields;
  /** The place in a rank, before the avatar. */
  rankNum?: number;
  /** Under the name. */
  subTitle?: ReactNode;
  /** At the end of the line, with taps of its own. */
  trailing?: ReactNode;
  onTap?: (user: User) => void;
  showDivider?: boolean;
  /** How far from the sides the divider ends, in sizes of the drawing. */
  dividerIndent?: number;
  dividerEndIndent?: number;
  className?: string;
}

export const RankNum = ({ rank }: { rank: number }) => (
  <span className={`${css.rank} ${rank <= 3 ? css.top : ""}`}>{String(rank).padStart(2, "0")}</span>
);

function Name({ user, isTitle, nameColor, fields = {} }: UserInfoProps) {
  const color = user.changeNameColor === 1 ? "var(--primary1)" : nameColor;
  return (
    <span className={css.names}>
      <span className={`${css.name} ${isTitle ? css.serif : ""}`} style={{ color }}>
        {user.nickName}
      </span>
      <UserBadges user={user} fields={fields} />
    </span>
  );
}

/** Who it is: avatar, name and marks in one line. */
export function UserInfo(props: UserInfoProps) {
  const { user, size = "md", fields, rankNum, subTitle, trailing, onTap, showDivider, className = "" } = props;
  const { dividerIndent = 0, dividerEndIndent = 0 } = props;
  const line = (
    <>
      {rankNum !== undefined && <RankNum rank={rankNum} />}
      <UserAvatar user={user} size={AVATAR_SIZES[size]} />
      <span className={css.texts}>
        <Name {...props} />
        {subTitle && <span className={css.subTitle}>{subTitle}</span>}
      </span>
      {fields?.better && user.better === 1 && (
        <ZqImage className={css.end} src="resources/imgs/essence.png" width={ppx(29)} height={ppx(28)} />
      )}
      {fields?.decorateBg && <span className={css.decoration} />}
    </>
  );
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the comment or card around it leads elsewhere
    onTap?.(user);
  };
  return (
    <div className={`${css.user} ${css[size] ?? ""} ${className}`}>
      {onTap ? (
        <button type="button" className={css.line} onClick={tap}>
          {line}
        </button>
      ) : (
        <div className={css.line}>{line}</div>
      )}
      {trailing}
      {showDivider && (
        <span className={css.divider} style={{ left: ppx(dividerIndent), right: ppx(dividerEndIndent) }} />
      )}
    </div>
  );
}
