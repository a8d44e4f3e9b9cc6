/*
 * Draws a heading with a button to the account page and a list of figures on the package below it.
 * The caller supplies the title and says whether the package runs, so running and run-out packages
 * share this drawing. Figure puts each name, number and unit on a line.
 */
import { BIReport } from "#core/bi_report/bi_report.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import type { StatusInfo } from "../services/api.ts";
import css from "./figures.module.css";

interface FiguresProps {
  title: string;
  /**
   * Its remainDay may be missing: a running package then shows "-", because 0 would claim that it
   * is ending, while a run-out one shows 0. With 3 it reads 福利剩3天.
   */
  status: StatusInfo;
  /** The package runs: its last day has a text of its own. */
  isRunning: boolean;
}

/** What the package has brought so far. */
export function Figures({ title, status: { remainDay, duration, totalAmount }, isRunning }: FiguresProps) {
  const openAccount = () => {
    BIReport.report("benefitpackage", "A", { uiName: "account" });
    ZqNavigator.navigateTo("/my/account");
  };
  return (
    <>
      <div className={css.head}>
        <h3>{title}</h3>
        <button type="button" onClick={openAccount}>
          查看详情
          <SvgIcon name="resources/icons/arrow-right-in.svg" width={ppx(3)} height={ppx(6)} color="var(--color4)" />
        </button>
      </div>
      <ul className={css.figures}>
        {isRunning && remainDay === 0 ? (
          <li>福利即将到期</li>
        ) : (
          <Figure name="福利剩" value={remainDay ?? (isRunning ? "-" : 0)} unit="天" />
        )}
        <Figure name="福利持续" value={duration} unit="天" />
        <Figure name="累计领" value={totalAmount} unit="币" />
      </ul>
    </>
  );
}

/**
 * The default steps in for undefined, so a figure without a value reads 0.
 */
const Figure = ({ name, value = 0, unit }: { name: string; value?: number | string; unit: string }) => (
  <li>
    {name}
    <b>{value}</b>
    {unit}
  </li>
);
