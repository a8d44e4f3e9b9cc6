import { SvgIcon } from "#core/svg_icon.tsx";
import type { Color } from "#core/theme/string_color.ts";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import css from "./module_title.module.css";

interface ColorfulTitleProps {
  /** A one-colour picture. */
  icon?: string;
  iconColors?: readonly Color[];
  title?: string;
  titleColors?: readonly Color[];
  titleSize?: Size;
}

/** Two colours make a gradient, any other number only counts with its first. */
const paint = (colors: readonly Color[] = []) =>
  colors.length === 2 ? `linear-gradient(to right, ${colors.join()})` : colors[0];

/** A title in colours of the service's. */
export function ColorfulTitle({ icon, iconColors, title, titleColors, titleSize }: ColorfulTitleProps) {
  const isGradient = titleColors?.length === 2;
  const look = isGradient ? { backgroundImage: paint(titleColors) } : { color: paint(titleColors) };
  return (
    <span className={css.colorful}>
      {icon && <SvgIcon name={icon} width={ppx(24)} color={paint(iconColors)} />}
      {title && (
        <span className={`${css.title} ${isGradient ? css.painted : ""}`} style={{ fontSize: titleSize, ...look }}>
          {title}
        </span>
      )}
    </span>
  );
}
