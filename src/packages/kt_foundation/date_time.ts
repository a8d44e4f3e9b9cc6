const two = (value: number) => String(value).padStart(2, "0");

/** Whether a moment lies on today's date, in local time. */
export const isToday = (date: Date) => date.toDateString() === new Date().toDateString();

/** A date in local time, such as "2024-05-03"; by default today's. */
export function dateText(date = new Date()) {
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return parts.map(two).join("-");
}

/** A moment in local time, such as "2024-05-03 18:00:05". */
export function dateTimeText(time: Date) {
  return `${dateText(time)} ${[time.getHours(), time.getMinutes(), time.getSeconds()].map(two).join(":")}`;
}
