import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./level_title_card.module.css";

interface LevelTitleCardProps {
  title: string;
  /** What the next level takes. */
  subtitle: string;
  icon: "exp_level_icon" | "vip_level_crown";
}

export const LevelTitleCard = ({ title, subtitle, icon }: LevelTitleCardProps) => (
  <div className={css.card}>
    <span className={css.icon}>
      <SvgIcon name={`resources/icons/${icon}.svg`} width={ppx(92)} height={ppx(65)} />
    </span>
    <h2 className={css.title}>{title}</h2>
    <p>{subtitle}</p>
  </div>
);
