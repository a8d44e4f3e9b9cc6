import { newRows } from "#components/scroller/list_page.ts";
import type { DailyTask } from "./models.ts";

export const OPEN = 0;
export const DONE = 1;
export const PAID = 2;
const [ONCE, DAILY] = [1, 2];

/** It has no row of its own. */
const HIDDEN = "11";
export const shownTasks = (tasks: readonly DailyTask[] = []) =>
  newRows([], tasks, ({ id }) => id).filter(({ id }) => id !== HIDDEN);

interface TaskButton {
  text?: string;
  isFilled: boolean;
  isOff: boolean;
}

export function buttonOf({ status, type, defaultBtn }: DailyTask): TaskButton {
  if (status === DONE) return { text: "领取", isFilled: true, isOff: false };
  const paid = status === PAID && (type === ONCE ? "已领取" : type === DAILY && "明日再来");
  return { text: paid || defaultBtn, isFilled: false, isOff: !!paid };
}

export function progressOf(task: DailyTask) {
  if (task.needReadingTime > 0) return `${task.hadReadingTime}/${task.needReadingTime}分钟`;
  if (task.needSubscribeChapters > 0) return `${task.hadSubscribeChapters}/${task.needSubscribeChapters}章`;
}

/** A reward's text around its first number, which stands out. What follows the same number again is left out. */
export function amountIn(desc: string) {
  const [amount] = /\d+/.exec(desc) ?? [];
  const [before = "", after = ""] = amount ? desc.split(amount) : [desc];
  return { before, amount, after };
}
