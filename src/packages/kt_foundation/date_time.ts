/** Whether a moment lies on today's date, in local time. */
export const isToday = (date: Date) => date.toDateString() === new Date().toDateString();
