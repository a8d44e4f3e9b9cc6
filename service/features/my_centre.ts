/*
 * Serves a reader's own page: profile, balance, membership, coupons, month tickets and followed
 * authors. Coupons, tickets and authors are built once at load and shared by all users, whereas
 * profiles and seen hold small flags per user. The POST routes set those flags, and the GET routes
 * turn them into red dots, labels and notes. newsOf gathers the red dots in one place, so that the
 * page and the isRed route agree.
 */
import { type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { bookLists } from "../library/book_lists.ts";
import { books } from "../library/books.ts";
import { card } from "../library/lists.ts";
import { membershipOf } from "../library/memberships.ts";
import { personCard, personOf } from "../library/people.ts";
import { beans } from "../library/red_beans.ts";
import { perUser, type User } from "../users.ts";
import { hasCheckedIn } from "./check_in.ts";
import { vipOf } from "./levels.ts";
import { hasNewMessages } from "./messages.ts";

const DAY = 86_400_000;
/**
 * Counts whole days back from now and gives the UTC date; a negative number lies ahead, so -9 is
 * nine days from today.
 */
const dayText = (ago: number) => new Date(Date.now() - ago * DAY).toISOString().slice(0, 10);
/**
 * Cuts the day off and rewrites YYYY-MM as YYYY年MM月.
 */
const monthText = (ago: number) => `${dayText(ago).slice(0, 7).replace("-", "年")}月`;

/**
 * isWaiting is set by setHeadImage and isRenamed by updateNickname; nothing here sets either back
 * to false.
 */
const profiles = perUser(() => ({ isWaiting: false, isRenamed: false }));

/**
 * Three cases decide the button: a member gets none, a reader with an until date but no membership
 * is asked to renew, and one with neither is asked to join. The bubble with the first month's
 * price depends on until alone.
 */
const memberCard = (user: User) => {
  const { isOld, until } = membershipOf(user);
  return {
    isOldMember: isOld ? 1 : 0,
    isShow: 1,
    desc: user.membership ? "本月已为你节省23.6元" : "",
    jumpText: user.membership ? "查看权益" : undefined,
    isYearMember: user.membership === 2 ? 1 : 0,
    memberBubble: until ? "" : "首月6元",
    memberButton: user.membership ? "" : until ? "立即续费" : "立即开通",
  };
};

/** Four coupons that hold, three that are used, and two that have expired. */
const coupons = Array.from({ length: 9 }, (_, i) => ({
  couponId: String(900 + i),
  detailId: String(70 + i),
  couponName: ["全场通用畅读券", "完结作品畅读券", "连载章节5折券", "新人畅读券"][i % 4],
  remark: ["全场作品可用", "仅限完结作品使用", "每章最多抵扣10墨柚币", "注册30天内可用"][i % 4],
  expiredTime: `${dayText(i < 4 ? -9 - i * 7 : i * 11)} 23:59`,
  isAvailable: i % 4 === 1 ? 0 : 1,
  actionUrl: "/store/finished",
}));
/** Who has just come has none yet. */
const couponsOf = ({ id }: User) => (id === "10006" ? [] : coupons);

/**
 * Entries lie three days apart, newest first. The minutes run down from 59 to 26 over the 34
 * entries; more than 60 entries would make them negative.
 */
const tickets = Array.from({ length: 34 }, (_, i) => ({
  num: String(1 + (i % 3)),
  time: `${dayText(i * 3)} 10:${String(59 - i).padStart(2, "0")}`,
  timeMonthStr: monthText(i * 3),
  desc: ["订阅满额获得", "会员每月赠送", "打赏作品获得"][i % 3],
}));

/**
 * Both ids are bigints here. An id given as a string would match no book, because === does not
 * convert.
 */
const worksOf = (authorId: bigint) => books.filter((book) => book.authorId === authorId);
/** Nine authors of several works, of whom the first has something new. */
const authors = [...new Map(books.map((book) => [book.authorId, book])).values()]
  .filter(({ authorId }) => worksOf(authorId).length > 1)
  .slice(0, 9);
/** What the reader has seen of the new book by an author whom they follow. */
const seen = perUser(() => ({ isListed: false, isOpened: false }));

/**
 * isGuest is tested first in each line, so the per-user lookups behind it are not made for guests.
 */
const newsOf = (user: User) => ({
  checkInIsRed: !user.isGuest && !hasCheckedIn(user),
  messageIsRed: !user.isGuest && hasNewMessages(user),
  collectionAuthorIsRed: !user.isGuest && !seen(user).isListed,
});

export default {
  "GET /api/v1/user/get": ({ user }) => {
    const { nickName, avatar, pendantUrl, expLevel } = personCard(personOf(user));
    // Guests get an answer too, with zeros and empty texts in place of their own figures. The
    // coupon number takes the first four alone, which are the ones that still hold.
    return {
      isLogin: !user.isGuest,
      userId: user.id || "0",
      nickName: user.isGuest ? undefined : nickName,
      headImage: user.isGuest ? "" : avatar,
      pendantUrl,
      balance: user.balance + user.iosBalance,
      isShowGivenCoin: user.isGuest ? 0 : 1,
      monthTicketNum: user.isGuest ? 0 : 3,
      discountCouponNum: user.isGuest ? 0 : couponsOf(user).slice(0, 4).length,
      redBean: user.isGuest ? 0 : beans(user).account,
      userLevel: user.isGuest ? 0 : expLevel,
      vipLevel: vipOf(user).level,
      ...newsOf(user),
      collectionAuthorInfo: newsOf(user).collectionAuthorIsRed ? "有1本新书" : "",
      boyFriendIsOpen: 0,
      showCommunity: 1,
      friendInviteInfo: { btnStr: "邀请好友", btnDesc: "得畅读券", isRed: false, activityUrl: "/welfare" },
      welfareMemberInfo: { title: "每日领币", description: "开通领10币/日", tag: "省钱" },
      creditReadInfo: { title: "先读后付", description: "领5000墨柚币", tag: "" },
      superMemberInfo: memberCard(user),
    };
  },
  "GET /api/v1/user/amountInfo": ({ user }) => ({
    bookListCntStr: user.isGuest ? "" : `${bookLists.filter(({ ownerId }) => ownerId === user.id).length}个书单`,
    collectionAuthorCntStr: user.isGuest ? "" : `${authors.length}位`,
    decorationCnt: user.isGuest ? 0 : 6,
  }),
  "GET /api/v1/user/isRed": ({ user }) => ({ isMyRead: Object.values(newsOf(user)).includes(true) }),
  "GET /api/v1/user/getSafeMobile": () => ({ isBindSafeMobile: 1, safeMobile: "13800000000" }),
  "GET /api/v1/user/account": ({ query, user }) => {
    const { balance, iosBalance } = loggedIn(user);
    const isRecharge = query.type === "1";
    const month = query.consumeLogMonth ?? "";
    // Every third month is empty: "03" gives 3 % 3 = 0 and no records, "04" gives 1 and 23
    // records. A missing month counts as 0 and is empty as well.
    const count = Number(month.slice(5)) % 3 ? 23 : 0;
    // The current month ends today, so that no record lies in the future; other months end on day
    // 28, which each month has.
    const lastDay = dayText(0).startsWith(month) ? Number(dayText(0).slice(8)) : 28;
    // Recharges ignore the month and go back in steps of five days. Purchases go back one day at a
    // time and stop at the 1st: with lastDay 5 the days are 5, 4, 3, 2, 1, 1 and so on.
    const records: object[] = isRecharge
      ? Array.from({ length: 26 }, (_, i) => ({
          ...{ orderId: `r${i}`, amount: String([600, 3000, 1200][i % 3]), memo: ["支付宝充值", "微信充值"][i % 2] },
          ...{ time: `${dayText(i * 5)} 21:08:12`, timeMonthStr: monthText(i * 5) },
        }))
      : Array.from({ length: count }, (_, i) => ({
          ...{ orderId: `c${month} ${i}`, amount: 8 + (i % 5), memo: `订阅《${books[i]!.name}》第${i + 21}章` },
          time: `${month}-${String(Math.max(1, lastDay - i)).padStart(2, "0")} 22:15:40`,
        }));
    // Up to 200 of the balance counts as free and the rest as worth: 500 splits into 300 and 200,
    // 150 into 0 and 150. The iOS balance is reported apart, but is part of the total.
    return {
      ...paged(records, query),
      now: Date.now(),
      balance: {
        balance: balance + iosBalance,
        ...{ worthBalance: Math.max(0, balance - 200), freeBalance: Math.min(200, balance) },
        ...{ worthBalanceIAP: iosBalance, freeBalanceIAP: 0, iOS: iosBalance > 0 },
        ...{ expiredDate: Date.now() + 6.5 * DAY, expiredAmount: Math.min(50, balance), expiredIsIOS: false },
      },
    };
  },
  "GET /api/v1/coupon/getUserCoupon": ({ query, user }) => {
    const all = couponsOf(loggedIn(user));
    // The cuts at 4 and 7 belong to the order in coupons, whose first four expire in the future;
    // change both together. A type other than 0, 1 or 2 gives an empty page.
    return paged({ 0: all.slice(0, 4), 1: all.slice(4, 7), 2: all.slice(7) }[query.type ?? "0"] ?? [], query);
  },
  "GET /api/v1/user/monthTicketInfo": ({ user }) => ({
    ticket: {
      ...{ monthTicketNum: 3, monthTicketNumALL: 5, vipLevel: vipOf(loggedIn(user)).level },
      ...{ baseMticketAmount: 900, baseMticketAmountALL: 1000, baseMticketNum: 2 },
      ...{ moreMticketAmount: 320, moreMticketAmountALL: 1500, isYearMember: user.membership === 2 ? 1 : 0 },
    },
  }),
  "GET /api/v1/user/monthTicketLog": ({ query, user }) => {
    // Called for its check alone; the result is not needed, since the tickets are the same for
    // everybody.
    loggedIn(user);
    return paged(
      query.type === "1" ? tickets : tickets.slice(0, 4).map((one) => ({ ...one, desc: "投给《长安客》" })),
      query,
    );
  },
  "GET /api/v1/author/getAuthorshelfList": ({ query, user }) => {
    // isLast is taken out of the page because this route answers with a boolean, made from the
    // number 1. authorId is sent as a string, as JSON.stringify throws on a bigint.
    const { isLast, ...page } = paged(authors, query);
    return {
      ...page,
      isLast: isLast === 1,
      items: page.items.map(({ author, authorId }, i) => ({
        author: {
          ...{ authorId: String(authorId), authorName: author, authorImg: `/pictures/avatar/${author}` },
          authorBookCount: worksOf(authorId).length,
        },
        bookList: worksOf(authorId)
          .slice(0, 4)
          .map((book, at) => ({
            ...card(book),
            bookIconText: !i && !at && !seen(loggedIn(user)).isOpened ? "最新" : "",
          })),
      })),
    };
  },
  "POST /api/v1/author/viewCollectAuthor": ({ user }) => {
    // Puts out the red dot and the text about a new book; the label on the book itself stays until
    // isOpened is set.
    seen(loggedIn(user)).isListed = true;
  },
  "POST /api/v1/author/viewCollectAuthorBook": ({ user }) => {
    seen(loggedIn(user)).isOpened = true;
  },
  "GET /api/v1/user/update": ({ user }) => {
    const { nickName, avatar } = personCard(personOf(loggedIn(user)));
    const { isWaiting } = profiles(user);
    return { userId: user.id, nickName, headImage: avatar, headImageUnAudited: isWaiting, pandentTip: "换个新挂件" };
  },
  "POST /api/v1/user/updateNickname": ({ query, user }) => {
    const profile = profiles(loggedIn(user));
    // The flag is checked before anything is changed, so a refused call leaves the name as it was.
    if (profile.isRenamed) throw new Refusal(30011, "90天内只能修改一次昵称哦");
    profile.isRenamed = true;
    user.name = query.nickName!;
  },
  "POST /api/v1/user/setHeadImage": ({ user }) => {
    // No picture is taken over: the call just marks the profile, and the update route then reports
    // headImageUnAudited.
    profiles(loggedIn(user)).isWaiting = true;
    return { avatarUrl: "" };
  },
} satisfies Feature;
