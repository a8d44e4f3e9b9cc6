import { ppx } from "#packages/kt_ui/units.ts";
import css from "./tag.module.css";

interface CornerTagProps {
  text: string;
  /** Filled with the theme's gradient in place of its plain colour. */
  gradient?: boolean;
  /** Absent: the theme's own. */
  color?: string;
  alignment?: "topLeft" | "topRight";
  /** The corner radius of what it lies on, in sizes of the drawing. */
  radius?: number;
}

/** A word in an upper corner of the view that holds it, which must be a positioned one. */
export function CornerTag({ text, gradient, color, alignment = "topLeft", radius = 0 }: CornerTagProps) {
  const className = [css.corner, css[alignment], gradient && css.gradient].filter(Boolean).join(" ");
  const corner = alignment === "topRight" ? "borderTopRightRadius" : "borderTopLeftRadius";
  return (
    <span className={className} style={{ [corner]: ppx(radius), background: color }}>
      {text}
    </span>
  );
}
