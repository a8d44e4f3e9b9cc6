/*
 * Runs the welfare page: hourly boxes and a countdown for one newcomer, daily tasks, and the
 * records of what was paid. Whether a user is new is worked out afresh from the id and the time
 * left, so the same user loses the boxes once the countdown ends. Opened boxes are remembered per
 * user by the hour's number, and both the display and the opening read that set. Tasks and
 * payments are handed on to the library.
 */
import { Dice } from "../dice.ts";
import { type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { moveOn, now, today } from "../library/day.ts";
import { bind, finish, pay, receive, recordsOf, tasksOf } from "../library/welfare_tasks.ts";
import { perUser, type User, userOf } from "../users.ts";

const [HOUR, DAY] = [3_600_000, 86_400_000];
/**
 * Only told to the client; the countdown is reckoned without it.
 */
const FREE_DAYS = 7;
const NEWCOMER = "10006";
const start = Date.now();
/**
 * One flag for the whole process, not one per user.
 */
const device = { hasWelfare: false };
/**
 * Counts down from 4 days and 5 hours (363,600,000 ms) after this module was loaded, and stops at
 * 0.
 */
const freeTime = () => Math.max(0, start + 4 * DAY + 5 * HOUR - now());
const isNew = ({ id }: User) => id === NEWCOMER && freeTime() > 0;

/** The hours whose box somebody has opened. */
const opened = perUser(() => new Set<number>());
/**
 * Whole hours since the epoch: a number that never comes twice, unlike the hour of a day, and so
 * fit to mark a box.
 */
const hour = () => Math.floor(now() / HOUR);

/** One that nobody has opened in its hour is gone. */
const boxesOf = (user: User) =>
  [-1, 0, 1, 2].map((from) => {
    const at = hour() + from;
    // Opened is asked first, so a past box shows 2 if it was opened and 3 if not. Of the others,
    // the coming hours give 0 and the present one 1.
    const status = opened(user).has(at) ? 2 : from < 0 ? 3 : from ? 0 : 1;
    const buttonContent = ["未开启", "开宝箱", "已领取", "已过期"][status];
    return { status, buttonContent, openTime: `${new Date(at * HOUR).getHours()}:00` };
  });

function openBox(user: User) {
  if (!isNew(user) || opened(user).has(hour())) throw new Refusal(22103, "没有可以开启的宝箱");
  // Marked before the list is built, so that the answer already shows this box as opened and a
  // second try is refused.
  opened(user).add(hour());
  // The seed is the hour alone, without the user.
  const dice = new Dice(`box ${hour()}`);
  const prize = { type: dice.one([1, 3]), count: dice.whole(3, 20), name: "整点宝箱" };
  pay(user, prize.type, prize.count, prize.name);
  return { prizeList: [prize], boxList: boxesOf(user) };
}

const activities = ads(686, 240).map(({ title, imgUrl, adJumpUrl }) => {
  // The advertisements join title and note with this wide colon; here they are taken apart again.
  const [name, desc] = title.split("：");
  return { title: name, desc, imgUrl, linkUrl: adJumpUrl.replace("zqreader:/", "") };
});

/** What readers get for nothing: free days and boxes for newcomers, the day's tasks for the others. */
export default {
  "GET /api/v1/welfareNew/getWelfareStatus": ({ user }) => ({
    firstUrl: "/store?catName=index",
    otherUrl: "/store?catName=index",
    isShowFlowNewbieBtn: user.isGuest ? 1 : 0,
  }),
  "GET /api/v1/client/getIOSVisitorsLogInAndConfig": ({ user }) => ({
    isVisitorsLogIn: user.id === NEWCOMER,
    userIndexConfig: { giftConfig: "礼品兑换" },
    giftExchangeConfig: {},
  }),
  "GET /api/v1/welfareNew/getHasPrize": ({ user }) => ({
    hasNewPrize: !user.isGuest && (isNew(user) ? boxesOf(user) : tasksOf(user)).some(({ status }) => status === 1),
  }),
  "GET /api/v2/welfareNew/getWelfareInfo": ({ user }) => {
    // Once a newcomer has asked, this stays true for all users until the process ends, even after
    // the countdown.
    device.hasWelfare ||= isNew(user);
    return {
      isUserLogin: user.isGuest ? 0 : 1,
      isUserWithinNewPeriod: isNew(user) ? 1 : 0,
      isDeviceHavaGetWelfare: device.hasWelfare ? 1 : 0,
      isDeviceWithinNewPeriod: freeTime() > 0 ? 1 : 0,
      isNewDeviceWithinThirty: 1,
      newWelfareInfo: { welfareExpiredCountdown: isNew(user) ? freeTime() : 0, welfareDurationDay: FREE_DAYS },
      treasureBox: isNew(user) ? { boxList: boxesOf(user) } : undefined,
      everyDayTask: tasksOf(user),
    };
  },
  "POST /api/v1/welfareNew/openTreasureBox": ({ user }) => openBox(loggedIn(user)),
  "GET /api/v1/mission/receive": ({ query, user }) => receive(loggedIn(user), query.id),
  "GET /api/v1/mission/bind": ({ user }) => bind(loggedIn(user)),
  "GET /api/v1/mission/log": ({ query, user }) => paged(recordsOf(loggedIn(user)), query),
  "GET /api/v1/activity/index": ({ query }) => paged(activities, query, 10),
  /** A reader has done a task, or a day has passed. */
  "POST /dev/welfare/done": ({ body }) => finish(userOf(body.user), body.id),
  "POST /dev/welfare/day": () => {
    moveOn();
    return today();
  },
} satisfies Feature;
