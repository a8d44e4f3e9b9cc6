import type { ReactNode } from "react";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./my_tag.module.css";

interface MyTagProps {
  /** Nothing: the content stands alone. */
  tag?: string;
  /** From the content's right edge and its top, in sizes of the drawing; negative: outside it. */
  offset: readonly [x: number, y: number];
  children: ReactNode;
}

/** A small tag at the top right of a title. It takes no room. */
export const MyTag = ({ tag, offset: [x, y], children }: MyTagProps) => (
  <span className={css.tagged}>
    {children}
    {tag && (
      <span className={css.tag} style={{ right: ppx(x), top: ppx(y) }}>
        {tag}
      </span>
    )}
  </span>
);
