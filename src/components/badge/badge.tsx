import type { ReactNode } from "react";
import { ppx } from "#packages/kt_ui/units.ts";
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
   * In running pixels. A text starts this far from the left and the top; a dot ends this far from the right and the
   * top, less its own size, and keeps to the alignment where the value is 0.
   */
  offset?: readonly [x: number, y: number];
  /** The dot's diameter in running pixels. */
  size?: number;
  children?: ReactNode;
}

/** A mark on the corner of its content that tells of something new. It takes no room. */
export function Badge({ type = "Dot", alignment = "topRight", offset: [x, y] = [0, 0], ...props }: BadgeProps) {
  const { text, show = false, size = ppx(8), children } = props;
  const right = x && x - size;
  const top = y ? { top: y - size, bottom: "auto" } : undefined;
  return (
    <span className={css.badge}>
      {children}
      {type === "Dot" && show && (
        <span className={`${css.dot} ${css[alignment]}`} style={{ width: size, height: size, right, ...top }} />
      )}
      {type === "Num" && text && (
        <span className={css.text} style={{ left: x, top: y }}>
          {text}
        </span>
      )}
    </span>
  );
}
