/*
 * Draws the whole bar as one button. A guest's tap calls `whoActs`, a logged-in reader's tap does
 * nothing, and `hintFor` gets the same login flag, so the hint and the tap agree.
 */
import { Avatar } from "#components/avatar/avatar.tsx";
import { whoActs } from "#core/user/user.ts";
import type { Standing } from "../services/api.ts";
import { hintFor } from "../services/hint.ts";
import css from "./user_fans.module.css";

interface UserFansProps {
  standing: Standing;
  isLoggedIn: boolean;
}

/** Where the reader stands among a book's fans. Guests log in by a tap. */
export function UserFans({ standing, isLoggedIn }: UserFansProps) {
  // A rank of 0 means no place yet and is drawn as 第-名.
  const { avatar, point, rank } = standing;
  return (
    <button type="button" className={css.bar} onClick={() => isLoggedIn || void whoActs()}>
      <Avatar size={44} avatarUrl={avatar} />
      <span className={css.texts}>
        <span>
          当前粉丝值{point}
          <span className={css.rank}>第{rank || "-"}名</span>
        </span>
        <span className={css.hint}>{hintFor(standing, isLoggedIn)}</span>
      </span>
    </button>
  );
}
