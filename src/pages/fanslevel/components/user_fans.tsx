import { useEffect, useState } from "react";
import { Avatar } from "#components/avatar/avatar.tsx";
import { useLatest } from "#core/store/latest.ts";
import { useForgetWithReader } from "#core/user/reader.ts";
import { isLogin, whoActs } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api, type Standing } from "../services/api.ts";
import { hintFor } from "../services/hint.ts";
import css from "./user_fans.module.css";

interface UserFansProps {
  bookId: string;
  /** As it was when the page opened. */
  standing: Standing;
}

/** Where the reader stands among a book's fans. Guests log in by a tap. */
export function UserFans({ bookId, ...props }: UserFansProps) {
  const latest = useLatest();
  const [standing, setStanding] = useState(props.standing);
  const [isLoggedIn, setLoggedIn] = useState(false);
  const keep = (error: unknown) => ZqLogger.error(`the reader's standing stays as it was: ${error}`);
  const reload = () =>
    latest.load(
      (signal) => api.getUserFansInfo(bookId, signal),
      ({ data }) => setStanding(data),
    );
  const meetReader = async () => setLoggedIn(await isLogin({ needLogin: false }));
  useEffect(() => void meetReader().catch(keep), []);
  useForgetWithReader(() => void Promise.all([meetReader(), reload()]).catch(keep));

  const { avatar, point, rank } = standing;
  const logIn = async () => {
    if (isLoggedIn || !(await whoActs())) return;
    setLoggedIn(true);
    await reload();
  };
  return (
    <button type="button" className={css.bar} onClick={() => void logIn().catch(keep)}>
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
