import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { useReader } from "#core/user/reader.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { myBadge } from "../services/my_badge.ts";
import css from "./my_badge.module.css";

/** The dot on the 我的 tab while something there is new. It asks whenever its place comes into sight, and anew for each reader. */
export const MyBadge = observer(function MyBadge() {
  useEffect(() => () => myBadge.stop(), []);
  return (
    <VisibilityWrapper key={useReader()} onVisible={() => myBadge.refresh()}>
      <span className={`${css.dot} ${myBadge.isShown ? css.shown : ""}`} />
    </VisibilityWrapper>
  );
});
