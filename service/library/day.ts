const DAY = 86_400_000;
let passed = 0;

/** The time at the service, in milliseconds: developers can let days pass. */
export const now = () => Date.now() + passed * DAY;
/** The day's number, in the phone's own time. */
export const today = () => Math.floor((now() - new Date().getTimezoneOffset() * 60_000) / DAY);
export const stampOf = (time: number) => new Date(time).toLocaleString("sv-SE").slice(0, 16);

export function moveOn() {
  passed++;
}
