/*
 * Shows how many red beans a reader has, a log of beans gained and given, and what a book and its
 * characters have received. Balances are read from beans, and gifts are passed on to giveBeans.
 * The rows of the log are built once, when the module loads, and shared by all users; amounts and
 * reasons are added on each request.
 */
import { type Feature, loggedIn, paged } from "../feature.ts";
import { bookOf } from "../library/books.ts";
import { stampOf } from "../library/day.ts";
import { beans, giveBeans } from "../library/red_beans.ts";
import { roles } from "../library/roles.ts";

const DAY = 86_400_000;
/**
 * 27 rows, each three days older than the one before, so the last lies 78 days before the start.
 * Every fourth row, beginning with the first, carries the note on expiry.
 */
const log = Array.from({ length: 27 }, (_, i) => {
  // Splitting at the dashes leaves the day, and whatever follows it, in rest.
  const [year, month, rest] = stampOf(Date.now() - i * 3 * DAY).split("-");
  return {
    recordId: String(i),
    timeMonthStr: `${year}年${month}月`,
    time: `${month}-${rest}`,
    expiredTimeStr: i % 4 ? undefined : "7天后过期",
  };
});

/** Red beans, which readers give to books and characters. */
export default {
  "GET /api/v1/redBean/getUserRedBeanCount": ({ user }) => ({
    account: beans(loggedIn(user)).account,
    convert: { count: 1, popularity: 1 },
  }),
  "GET /api/v1/redBean/getUserRedBeanInfo": ({ user }) => ({
    redBeanNum: beans(loggedIn(user)).account,
    ...{ willExpireNum: 5, willExpireDays: 7, helpUrl: "https://help.velt.example/help?cat=11572" },
  }),
  "GET /api/v1/redBean/userRedBeanLog": ({ query, user }) => {
    // Called for its check alone; the rows are the same for every user.
    loggedIn(user);
    // Type 2 lists gifts: six rows that run from -1 to -5 and then begin again at -1. Any other
    // type lists all 27 rows, with 2 to 4 beans gained in each.
    const isGift = query.type === "2";
    const items = isGift ? log.slice(0, 6) : log;
    return paged(
      items.map((row, i) => ({
        ...row,
        num: isGift ? -(1 + (i % 5)) : 2 + (i % 3),
        desc: isGift ? "送给《长安客》" : ["每日签到", "经验等级赠送", "会员赠送"][i % 3],
      })),
      query,
    );
  },
  "GET /api/v1/redBean/getRedBeanInfo": ({ query, user }) => {
    const { id, name } = bookOf(query.bookId!);
    // With the book itself in front, eleven characters make twelve items at most. Their points
    // fall by 37 a place, from 980 to 610 for the eleventh.
    const cast = roles.filter(({ bookId }) => bookId === id).slice(0, 11);
    const points = (count: string, unit = "") => ({ count, unit });
    // Guests may look as well: they get the status -100 rather than a refusal.
    return {
      ...{ bookId: id, userId: user.id, account: beans(user).account, status: user.isGuest ? -100 : 0, convert: {} },
      items: [
        { bookId: id, roleId: "0", type: 1, name, itemPopularity: points("3.2", "万") },
        ...cast.map((role, i) => ({
          ...{ bookId: id, roleId: String(role.id), type: 2, name: role.name },
          itemPopularity: points(String(980 - i * 37)),
        })),
      ],
    };
  },
  "POST /api/v1/redBean/useRedBean": ({ user, body }) => giveBeans(user, body.count),
} satisfies Feature;
