import { int } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";

/** The day of the month on which the entrance last moved. */
const LAST_DAY = "showBookStoreAnimationDay";
/** 1: the entrance has been seen once since then. */
const COUNT = "inBookStoreCount";

/** Called each time that the entrance comes into sight: whether it moves now, which it does at a day's second time. */
export async function takeDailyTurn() {
  const day = new Date().getDate();
  if ((await Storage.getIfReady(LAST_DAY, int.or(0))) === day) return false;
  const isSecond = (await Storage.getIfReady(COUNT, int.or(0))) === 1;
  if (isSecond) await Storage.setItem(LAST_DAY, day);
  await Storage.setItem(COUNT, isSecond ? 0 : 1);
  return isSecond;
}
