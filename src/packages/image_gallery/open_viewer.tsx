import type { ReactNode } from "react";
import type { PageContext } from "#toolkit/page_context.ts";
import css from "./viewer.module.css";

/** Fades a viewer in over the whole page, which `isSolid` keeps from showing through it. */
export function openViewer({ navigator }: PageContext, viewer: ReactNode, { isSolid = false } = {}) {
  const content = (
    <div className={`${css.viewer} ${isSolid ? css.soft : ""}`} role="dialog" aria-label="图片" tabIndex={-1}>
      {viewer}
    </div>
  );
  return navigator.push({ look: "plain", content });
}
