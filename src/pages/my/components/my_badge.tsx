import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { myBadge } from "../services/my_badge.ts";
import css from "./my_badge.module.css";

/** The dot on the 我的 tab while something there is new. */
export const MyBadge = observer(function MyBadge() {
  useEffect(() => {
    myBadge.refresh();
    const stop = reaction(
      () => lifecycle.get() === "resumed",
      (isBack) => isBack && myBadge.refresh(),
    );
    return () => {
      stop();
      myBadge.stop();
    };
  }, []);
  return myBadge.isShown && <span className={css.dot} />;
});
