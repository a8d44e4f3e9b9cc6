import { Countdown } from "#components/countdown/countdown.tsx";
import { remainify } from "#components/countdown/remainify.ts";
import css from "./module_title.module.css";

/** The time left in boxes: days if there are any, hours, minutes and seconds. Nothing once it is over. */
function boxes(remaining: number) {
  if (remaining < 1000) return null;
  const { remainDaysStr, remainHoursStr, remainMinutesStr, remainSecondsStr } = remainify(remaining);
  return (
    <span className={css.countdown}>
      {remainDaysStr && <span className={css.days}>{remainDaysStr}</span>}
      <span>{remainHoursStr}</span>
      <span>{remainMinutesStr}</span>
      <span>{remainSecondsStr}</span>
    </span>
  );
}

export const TitleCountdown = ({ seconds, since }: { seconds: number; since?: number }) => (
  <Countdown duration={seconds * 1000} since={since} builder={boxes} />
);
