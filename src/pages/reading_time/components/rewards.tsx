import { ProgressBar } from "#components/progress_bar/progress_bar.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { Week } from "../services/api.ts";
import { progressTo } from "../services/week.ts";
import css from "./rewards.module.css";

/** The week's rewards in a row, and how far the reader has come between them. */
export const Rewards = ({ week }: { week: Week }) => (
  <ol className={css.rewards}>
    {week.listInfo.map(({ amount, readMins, completeStatus }, place) => (
      <li key={place} className={css.reward}>
        <span className={css.text}>{amount}墨柚币</span>
        <span className={`${css.flower} ${completeStatus === 0 ? css.ahead : ""}`}>
          <SvgIcon name="resources/icons/flower.svg" width={ppx(12)} />
        </span>
        {place > 0 && (
          <span className={css.line}>
            <ProgressBar text="" progress={progressTo(place, week)} width="100%" height="1px" />
          </span>
        )}
        <span className={css.text}>{readMins}分钟</span>
      </li>
    ))}
  </ol>
);
