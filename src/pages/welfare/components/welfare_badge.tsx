import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { welfareBadgeServices } from "../services/welfare_badge_services.ts";
import css from "./welfare_badge.module.css";

/** The mark on the 福利 tab while a prize waits. */
export const WelfareBadge = observer(function WelfareBadge() {
  useEffect(() => {
    const { poll } = welfareBadgeServices;
    const end = poll.start();
    const unfollow = reaction(
      () => lifecycle.get() === "resumed",
      (isBack) => isBack && poll.ask(), // reading may have won the prize meanwhile
    );
    return () => {
      unfollow();
      end();
    };
  }, []);
  return welfareBadgeServices.isShown && <span className={css.badge}>奖</span>;
});
