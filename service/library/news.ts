import { Dice } from "../dice.ts";
import { perUser, type User } from "../users.ts";
import { readers } from "./people.ts";
import { remark, richText } from "./remarks.ts";

/** How often others have answered a user, followed them and liked what they wrote. */
export const newsOf = perUser(() => ({ replyCount: 12, fansCount: 3, likeCount: 40 }));

const dice = new Dice("whoever looks in");
const SECOND = 1000;

/** Somebody notices what a user has written: within a minute they like it and answer. */
export function awaitAnswer(user: User, answer: (reader: User, content: string) => void) {
  const timer = setTimeout(() => {
    const { id, name, membership } = dice.one(readers);
    try {
      answer({ id, name, membership, isGuest: false, balance: 0, iosBalance: 0 }, richText(remark(dice)));
    } catch {
      return; // it has been deleted meanwhile
    }
    newsOf(user).replyCount++;
    newsOf(user).likeCount++;
  }, dice.whole(10, 50) * SECOND);
  timer.unref();
}
