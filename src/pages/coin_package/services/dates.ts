import { device } from "#platform/device.ts";

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const dateOf = (time: number) => {
  const date = new Date(time);
  return `${date.getMonth() + 1}月${date.getDate()}日`;
};

/** What follows from the end of the package, or nothing while that is unknown. */
export function datesOf(memberEndTime = "") {
  if (!/^\d+$/.test(memberEndTime)) return;
  const end = Number(memberEndTime);
  /** Eleven o'clock on the day after. */
  const remind = new Date(end).setHours(0, 0, 0, 0) + 35 * HOUR;
  return {
    deduction: dateOf(end),
    /** From then on it can be bought again. */
    opening: dateOf(end + DAY),
    remind,
    /** Where the phone's calendar may have a reminder already. */
    search: { beginTime: device.isAndroid ? remind : end, endTime: end + 32 * DAY },
  };
}
