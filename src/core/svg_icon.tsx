import type { CSSProperties } from "react";
import { asset } from "./asset.ts";
import css from "./svg_icon.module.css";

interface SvgIconProps {
  /** The picture's path, such as "resources/icons/close.svg". */
  name: string;
  width: number;
  height?: number;
  /** Absent: the colour of the text around it. */
  color?: string;
}

/** A one-colour picture in the colour of the text around it, or in one of its own. */
export function SvgIcon({ name, width, height = width, color }: SvgIconProps) {
  const style = { "--icon": `url("${asset(name)}")`, width, height, color } as CSSProperties;
  return <span className={css.icon} style={style} aria-hidden="true" />;
}
