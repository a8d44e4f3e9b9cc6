/*
 * Tracks which tasks a reader has done and pays their rewards in coins or beans. The tasks are
 * parsed once from a text table, while each user has a book of done and paid ids and past records.
 * `finish` marks a task as done and `receive` then pays for it, in that order. Functions reach the
 * book through `bookOf`, which first clears the daily tasks if the day has changed.
 */
import { Refusal } from "../feature.ts";
import { perUser, type User } from "../users.ts";
import { now, stampOf, today } from "./day.ts";
import { beans } from "./red_beans.ts";

const [COINS, BEANS] = [1, 3];

/** id|how often (1: once, 2: daily)|name|reward|coins or beans|button|where|needs (minutes or chapters)|has */
const TASKS = `
1|2|每日登录|可得10墨柚币|10c|去登录||
2|2|阅读30分钟|可得15墨柚币|15c|去阅读|/bookshelf|30m|18
13|2|订阅章节|可得20墨柚币|20c|去订阅|/store|5z|2
17|1|关注公众号|可得50墨柚币|50c|去关注||
4|2|给角色送红豆|可得5墨柚币|5c|去赠送|/role/rank/all|
6|2|发表段评|可得3个红豆|3b|去发表|/bookshelf|
7|2|发表书评|可得5个红豆|5b|去发表|/store|
12|2|发表心情|可得2个红豆|2b|去发表|/bookshelf|
5|2|送礼物|可得8个红豆|8b|去赠送|/store|
18|1|开启签到提醒|可得10墨柚币|10c|去开启||
14|1|购买头像挂件|可得30墨柚币|30c|去购买|/decorate?tab=pendant|
15|1|购买主题|可得30墨柚币|30c|去购买|/decorate?tab=theme|
11|2|邀请好友|可得88墨柚币|88c|去邀请||
`;
const tasks = TASKS.trim()
  .split("\n")
  .map((line) => {
    // Short rows are fine: missing columns fall back to an empty need and a progress of 0.
    const [id = "", often, name, desc, reward = "", defaultBtn, actionUrl, need = "", had = "0"] = line.split("|");
    // `parseInt` below stops at the suffix, so "5b" is 5 beans and "30m" is 30 minutes with 0
    // chapters.
    const type = reward.endsWith("b") ? BEANS : COINS;
    return {
      ...{ id, often: Number(often), name, desc, type, defaultBtn, actionUrl },
      number: Number.parseInt(reward, 10),
      minutes: need.endsWith("m") ? Number.parseInt(need, 10) : 0,
      chapters: need.endsWith("z") ? Number.parseInt(need, 10) : 0,
      had: Number(had),
    };
  });
/** In two steps: the reader's WeChat is tied to them, then they follow the account. */
const FOLLOW = "17";

/** What past days have brought. */
const PAST = Array.from({ length: 27 }, (_, i) => {
  // These are positions in `tasks`, not ids, so reordering the table changes this history. Records
  // lie half a day apart, from one day back to fourteen.
  const { name, desc } = tasks[[0, 1, 5, 2][i % 4]!]!;
  return {
    time: stampOf(Date.now() - (i + 2) * 43_200_000),
    rewardDesc: desc!.replace("可得", "+"),
    desc: name!,
  };
});

/**
 * `records` is a copy, so that adding to one reader's list leaves `PAST` and the other readers
 * alone.
 */
const books = perUser(() => ({
  day: today(),
  done: new Set(["1"]),
  paid: new Set<string>(),
  isBound: false,
  records: [...PAST],
}));

/** What the reader has done and got, of which a new day forgets the daily tasks. */
function bookOf(user: User) {
  const book = books(user);
  if (book.day !== today()) {
    book.day = today();
    // Clears both sets, so a reward not collected by the end of the day is lost. Tasks done once
    // keep their state.
    for (const { id, often } of tasks) if (often === 2) for (const ids of [book.done, book.paid]) ids.delete(id);
    // Must follow the loop, which has just removed the login task along with the other daily ones.
    book.done.add("1");
  }
  return book;
}

/**
 * Credits the reader and puts the record in front, which keeps the list newest first.
 */
export function pay(user: User, type: number, number: number, desc: string) {
  if (type === COINS) user.balance += number;
  else beans(user).account += number;
  const rewardDesc = `+${number}${type === COINS ? "墨柚币" : "个红豆"}`;
  bookOf(user).records.unshift({ time: stampOf(now()), rewardDesc, desc });
}

/**
 * The id is the position, so it shifts whenever a record is added; "0" is always the newest.
 */
export const recordsOf = (user: User) => bookOf(user).records.map((record, i) => ({ ...record, recordId: String(i) }));

export function tasksOf(user: User) {
  const { done, paid, isBound } = bookOf(user);
  return tasks.map(({ id, often, name, desc, defaultBtn, actionUrl, minutes, chapters, had }) => {
    // Guests see no task as done, although their book starts with the login task in it.
    const isDone = !user.isGuest && done.has(id);
    // Progress comes from the table until the task is done, then jumps to the full need: 18 of 30
    // minutes becomes 30 of 30.
    return {
      ...{ id: Number(id), type: often, name, desc, defaultBtn, actionUrl },
      status: paid.has(id) ? 2 : isDone ? 1 : 0,
      ...{ needReadingTime: minutes, hadReadingTime: isDone ? minutes : minutes && had },
      ...{ needSubscribeChapters: chapters, hadSubscribeChapters: isDone ? chapters : chapters && had },
      stepDescriptions: id === FOLLOW ? ["关联微信", "关注公众号"] : [],
      stepStatusIndex: id !== FOLLOW ? 0 : isDone ? 2 : isBound ? 1 : 0,
    };
  });
}

/** Pays a reward out, once. */
export function receive(user: User, id = "") {
  const { done, paid } = bookOf(user);
  const task = tasks.find((one) => one.id === id);
  if (!task || !done.has(id) || paid.has(id)) throw new Refusal(22102, "奖励已领取，或任务未完成");
  // Marked before paying, so a second call is refused above.
  paid.add(id);
  pay(user, task.type, task.number, task.name!);
  return { rewardDesc: task.desc, rewards: [{ type: task.type, number: task.number }] };
}

/**
 * Only the first of the two steps; the task itself still has to go through `finish`.
 */
export function bind(user: User) {
  const book = bookOf(user);
  book.isBound = true;
  return { isInPublicAccount: book.done.has(FOLLOW) ? 1 : 0 };
}

/** A reader has done a task, or the first that is left. */
export function finish(user: User, id?: string) {
  const { done } = bookOf(user);
  // Goes by table order, so a new reader's first call without an id finishes task 2. With nothing
  // left, the call does nothing.
  const next = id ?? tasks.find((task) => !done.has(task.id))?.id;
  if (next) done.add(next);
}
