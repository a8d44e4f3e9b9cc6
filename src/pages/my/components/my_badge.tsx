import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { myBadge } from "../services/my_badge.ts";
import css from "./my_badge.module.css";

/** The dot on the 我的 tab while something there is new. It keeps its place: whenever that comes into sight, it asks. */
export const MyBadge = observer(function MyBadge() {
  useEffect(() => () => myBadge.stop(), []);
  return (
    <VisibilityWrapper onVisible={() => myBadge.refresh()}>
      <span className={`${css.dot} ${myBadge.isShown ? css.shown : ""}`} />
    </VisibilityWrapper>
  );
});
