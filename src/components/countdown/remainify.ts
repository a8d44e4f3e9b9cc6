const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** A time in milliseconds as days, hours, minutes and seconds, for a count-down such as "1天 02:03:04". */
export function remainify(duration: number) {
  const remainDays = Math.trunc(duration / DAY);
  const remainHours = Math.trunc(duration / HOUR) % 24;
  const remainMinutes = Math.trunc(duration / MINUTE) % 60;
  const remainSeconds = Math.trunc(duration / SECOND) % 60;
  const remainDaysStr = remainDays >= 1 ? `${remainDays}天` : "";
  const remainHoursStr = twoDigits(remainHours);
  const remainMinutesStr = twoDigits(remainMinutes);
  const remainSecondsStr = twoDigits(remainSeconds);
  return {
    remainDays,
    remainHours,
    remainMinutes,
    remainSeconds,
    remainDaysStr,
    remainHoursStr,
    remainMinutesStr,
    remainSecondsStr,
    remainStr: `${remainDaysStr} ${remainHoursStr}:${remainMinutesStr}:${remainSecondsStr}`.trim(),
  };
}
