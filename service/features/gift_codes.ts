/*
 * Lets a user redeem gift codes and lists those already redeemed. Each known code has a function
 * that builds its outcome and may also change the user's balance. A function either returns the
 * gift or throws: a thrown Response is sent as the answer with its data, while other errors travel
 * on. A code enters the user's history only when its function returns, so a refused one can be
 * tried again.
 */
import { type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { isMemberFree } from "../library/fits.ts";
import { choose, day } from "../library/lists.ts";
import { authors } from "../library/people.ts";
import { beans } from "../library/red_beans.ts";
import { pay, perUser, type User } from "../users.ts";

const book = ({ id, name, author, authorId }: ReturnType<typeof choose>[number]) => ({
  ...{ bookId: id, bookName: name, authorId: String(authorId), authorName: author },
});
const books = (name: string, count: number) => choose(name, count, isMemberFree).map(book);
/**
 * Spread first into each outcome so that both fields are present; what follows then replaces the
 * empty ones.
 */
const none = { booksInfo: { items: [] }, marketInfo: [] };
const PRICE = 300;

/** A code for each outcome. The first brings a book for a week; the search page offers it. */
const CODES: Record<string, (user: User, isBought: boolean) => object> = {
  // The duration is in seconds: 7 × 86,400 = 604,800, the seven days that the text promises.
  墨柚读书季: () => ({
    ...none,
    commandType: 2,
    booksInfo: { items: books("a week", 1), remainDuration: 604_800, desc: "7天内免费阅读" },
  }),
  THREE3: () => ({ ...none, commandType: 1, booksInfo: { items: books("three", 3), desc: "三本好书已放入书架" } }),
  // Credits 100 coins and 10 beans at once. The list below repeats these amounts as text, so the
  // two must change together.
  MARKET: (user) => {
    user.balance += 100;
    beans(user).account += 10;
    return {
      ...none,
      commandType: 3,
      successMsg: "福利已到账，快去看看吧",
      marketInfo: [
        { type: 1, desc: "全场畅读券 x 1" },
        { type: 2, desc: "墨柚币 x 100" },
        { type: 3, desc: "红豆 x 10" },
      ],
    };
  },
  // Takes two requests. The first, without type 1, is answered with the price and the user's
  // balances and leaves the code unused; the second, with type 1, pays before the book is handed
  // out.
  COINS1: (user, isBought) => {
    if (!isBought) throw offer(user);
    pay(user, PRICE);
    return { ...none, commandType: 1, booksInfo: { items: books("bought", 1), desc: "购买成功，永久免费阅读" } };
  },
  // Throws each time, so this code never enters the history and gives the same refusal again.
  LIMIT1: () => {
    throw refuse(-32012, { ...none, booksInfo: { items: books("limited", 1), desc: "已放入书架" } });
  },
};

/** A refusal that brings data along. */
const refuse = (code: number, data: object) => Response.json({ code, msg: "本周兑换次数已用完", data });
const offer = ({ balance, iosBalance }: User) =>
  refuse(-32007, {
    ...none,
    changeInfo: { name: "《长安客》全本", price: PRICE, originPrice: 600, tip: "本周免费兑换次数已用完" },
    userInfo: { balance, iosWorthBalance: iosBalance, worthBalance: balance, freeBalance: 0, iosFreeBalance: 0 },
  });

const used = perUser(() => [] as { code: string; time: string }[]);

export default {
  "GET /api/v2/gift/getGiftUserInfo": ({ user }) => ({
    isLogin: user.isGuest ? 0 : 1,
    isMember: user.membership ? 1 : 0,
    isNewUser: 0,
    canUserExchange: used(user).length > 2 ? 0 : 1,
    weeklyExchangeUpperTime: 3,
  }),
  "GET /api/v2/gift/getGiftAuthorInfo": () => {
    const { name, id } = authors[0]!;
    return {
      authorInfo: { authorId: id, authorName: name, authorImg: `/pictures/avatar/${name}`, authorDesc: "墨柚签约作家" },
      sloganInfo: { img: "", text: "愿你在故事里，遇见更好的自己。" },
      adList: [
        {
          adImgUrl: "/pictures/banner/silk/686x232?title=好书免费读&note=每周三次",
          adJumpUrl: "/store/finished",
          adId: "7",
        },
      ],
    };
  },
  "POST /api/v1/gift/exchange": ({ body, user }) => {
    const codes = used(loggedIn(user));
    // Input is put in upper case, so `three3` finds `THREE3`. Keys in the table must be written in
    // capitals, or they would never match.
    const code = String(body.exchangeCode).toUpperCase();
    if (!CODES[code]) throw new Refusal(-32001, "兑换码不存在");
    if (codes.some((one) => one.code === code)) throw new Refusal(-32002, "这个兑换码已经用过了");
    try {
      const gift = CODES[code](user, body.type === 1);
      // Recorded after the gift function has returned, so a failed payment or an offer does not
      // use up the code. Newest entries go first.
      codes.unshift({ code, time: day(0) });
      return gift;
    } catch (answer) {
      if (answer instanceof Response) return answer;
      throw answer;
    }
  },
  "GET /api/v1/gift/list": ({ query, user }) => ({
    ...paged(
      used(loggedIn(user)).map(({ code, time }) => ({ msg: `兑换码${code}`, desc: "兑换成功", dateTimeStr: time })),
      query,
    ),
    toast: "仅展示近一年的兑换记录",
  }),
} satisfies Feature;
