/** Seconds until the day ends, when limited offers run out. */
export const untilMidnight = () => Math.round((new Date().setHours(24, 0, 0, 0) - Date.now()) / 1000);
