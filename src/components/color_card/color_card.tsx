import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./color_card.module.css";

interface ColorCardProps {
  /** Absent while nobody knows it. */
  amount?: string;
  /** Stands after the amount, such as "月票". */
  unit: string;
  desc?: string;
  /** A one-colour picture. */
  icon: string;
  iconColor: string;
  shadowColor: string;
  linkText: string;
  /** The link's tap. */
  onTap?: () => void;
}

/** The coloured card with the reader's balance at the top of a page. */
export function ColorCard({ amount, unit, desc, icon, iconColor, shadowColor, linkText, onTap }: ColorCardProps) {
  return (
    <div className={css.card} style={{ boxShadow: `0 ${ppx(8)} ${ppx(20)} ${shadowColor}` }}>
      <div className={css.icon}>
        <SvgIcon name={icon} width={ppx(92)} height={ppx(65)} color={iconColor} />
      </div>
      <p className={css.amount}>
        {amount ?? "-"} <small>{unit}</small>
      </p>
      <p className={css.desc}>{desc}</p>
      <button type="button" className={css.link} onClick={onTap}>
        {linkText}
        <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </button>
    </div>
  );
}
