import type { Size } from "#packages/kt_ui/units.ts";
import { asset } from "./asset.ts";
import css from "./svg_icon.module.css";

interface SvgIconProps {
  /** The picture's path, such as "resources/icons/close.svg". */
  name: string;
  width: Size;
  height?: Size;
  /** A colour or a gradient; absent: the colour of the text around it. */
  color?: string;
}

/** A one-colour picture in the colour of the text around it, or in one of its own. */
export function SvgIcon({ name, width, height = width, color }: SvgIconProps) {
  // Set here, not in the style sheet: an address counts from the file that uses it.
  const style = { maskImage: `url("${asset(name)}")`, width, height, background: color };
  return <span className={css.icon} style={style} aria-hidden="true" />;
}
