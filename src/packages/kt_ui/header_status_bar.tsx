import { useEffect, useRef } from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { setStatusBar } from "#platform/status_bar.ts";
import css from "./header_status_bar.module.css";

/**
 * "dark": icons that stand out from the theme's own background; "light": the others. "white": over what is dark or colourful
 * by day and by night.
 */
export type KtHeaderStatusBarType = "dark" | "light" | "white";

interface KtHeaderStatusBarProps {
  type: KtHeaderStatusBarType;
  /** Whether the theme is dark. */
  isDark: boolean;
}

/** Gives the phone's status bar its look whenever the header that holds this comes into sight. */
export function KtHeaderStatusBar({ type, isDark }: KtHeaderStatusBarProps) {
  const icons = type === "white" || isDark === (type === "dark") ? "light" : "dark";
  const isVisible = useRef(false);
  useEffect(() => {
    if (isVisible.current) setStatusBar(icons);
  }, [icons, isDark]); // the host forgets the icons' colour when the theme changes
  const follow = (isInSight: boolean) => () => {
    isVisible.current = isInSight;
    if (isInSight) setStatusBar(icons);
  };
  return (
    <VisibilityWrapper onVisible={follow(true)} onInvisible={follow(false)}>
      <div className={css.bar} />
    </VisibilityWrapper>
  );
}
