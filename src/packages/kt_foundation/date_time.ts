/** Whether a moment lies on today's date, in local time. */
export const isToday = (date: Date) => date.toDateString() === new Date().toDateString();

/** A date in local time, such as "2024-05-03"; by default today's. */
export function dateText(date = new Date()) {
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  return parts.map((part) => String(part).padStart(2, "0")).join("-");
}
