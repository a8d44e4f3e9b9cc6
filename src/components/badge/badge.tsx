import type { ReactNode } from "react";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import css from "./badge.module.css";

interface BadgeProps {
  /** A dot, or a short text beside the top of the content. */
  type?: "Dot" | "Num";
  text?: string;
  /** Whether the dot is there. */
  show?: boolean;
  /** Where the mark would stand without an offset. */
  alignment?: "topRight" | "centerRight";
  /**
   * How far from the left and the top a text starts. A dot is placed from the right and the top, less its own size;
   * where a value is missing it keeps to the alignment.
   */
  offset?: readonly [x?: Size, y?: Size];
  /** The dot's diameter. */
  size?: Size;
  children?: ReactNode;
}

/** A mark on the corner of its content that tells of something new. It takes no room. */
export function Badge({ type = "Dot", alignment = "topRight", ...props }: BadgeProps) {
  const { offset: [x, y] = [], text, show = false, size = ppx(8), children } = props;
  const right = x && `calc(${x} - ${size})`;
  const top = y && { top: `calc(${y} - ${size})`, bottom: "auto" };
  return (
    <span className={css.badge}>
      {children}
      {type === "Dot" && show && (
        <span className={`${css.dot} ${css[alignment]}`} style={{ width: size, height: size, right, ...top }} />
      )}
      {type === "Num" && text && (
        <span className={css.text} style={{ left: x ?? 0, top: y ?? 0 }}>
          {text}
        </span>
      )}
    </span>
  );
}
