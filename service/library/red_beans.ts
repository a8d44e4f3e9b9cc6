import { loggedIn, Refusal } from "../feature.ts";
import { perUser, type User } from "../users.ts";

/** What a reader has left to give to books, characters and book lists. */
export const beans = perUser(({ isGuest, id }) => ({ account: isGuest ? 0 : id === "10003" ? 1200 : 36 }));

export function giveBeans(user: User, count: number) {
  const own = beans(loggedIn(user));
  if (!(count > 0 && count <= own.account)) throw new Refusal(-31001, "红豆不足");
  own.account -= count;
}
