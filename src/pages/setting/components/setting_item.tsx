import type { ReactNode } from "react";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import css from "./setting_item.module.css";

interface SettingItemProps {
  title: string;
  /** A second, smaller line. */
  desc?: string;
  /** At the end, in place of the arrow: what a tap is about. */
  tip?: string;
  /** At the end of a row that takes no taps itself. */
  control?: ReactNode;
  hasDot?: boolean;
  /** What taps are reported as. */
  element?: string;
  onTap?: () => void;
}

/** One line of the settings. */
export function SettingItem({ title, desc, tip, control, hasDot, element, onTap }: SettingItemProps) {
  const page = useReportable();
  const content = (
    <>
      <span className={css.texts}>
        {title}
        {desc && <span className={css.desc}>{desc}</span>}
      </span>
      {tip ?? control}
      {hasDot && <span className={css.dot} />}
      {onTap && !tip && <SvgIcon name="resources/icons/setting_arrow.svg" width={ppx(14)} color="var(--color5)" />}
    </>
  );
  if (!onTap) return <li className={css.item}>{content}</li>;
  const tap = element && page ? page.child(new ReportableData({ element })).onTap(onTap) : onTap;
  return (
    <li>
      <button type="button" className={css.item} onClick={() => tap()}>
        {content}
      </button>
    </li>
  );
}
