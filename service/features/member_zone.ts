/*
 * Fills the members' area: the front page with ranks, new books and recommendations, the finished
 * books, a daily choice, and the invitations to join. Book lists are chosen with filters from the
 * library, while the user's membership decides the wording and the flags. The front page can leave
 * out its two longest lists when the app says that it still has them.
 */
import { type Feature, paged } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { books } from "../library/books.ts";
import { both, isFinished, isMemberFree, isOnSale, isWebNovel } from "../library/fits.ts";
import { card, choose, chosen, day, section } from "../library/lists.ts";
import { membershipOf } from "../library/memberships.ts";
import { rankRecord } from "../library/ranks.ts";
import type { User } from "../users.ts";

/**
 * Sorted once at load, lowest age first. The filter makes a new array, so the shared list of books
 * keeps its order.
 */
const finished = books.filter(both(isWebNovel, isFinished, isOnSale)).sort((a, b) => a.age - b.age);

/**
 * Membership is 0 for none, 1 for a member and 2 for a yearly one. The value picks the texts
 * directly, so a further kind needs its own row here.
 */
function entrance({ membership, isGuest }: User) {
  const [jumpText, desc] = {
    0: ["0元开通", "平均为每位会员省41.9元/月"],
    1: ["续费", "本月已为你节省23.6元"],
    2: ["查看权益", "今年已为你节省486.2元"],
  }[membership];
  return {
    isShow: 1,
    desc,
    jumpText,
    memberStatus: membership ? 1 : 0,
    yearMemberStatus: membership === 2 ? 1 : 0,
    memberBubble: isGuest ? "新人专享" : "",
  };
}

/**
 * A guest gives undefined, and JSON then leaves `userInfo` out. An empty `pendantUrl` is kept as
 * it is; only null or undefined falls back on the pendant of the membership.
 */
const face = ({ id, name, isGuest, membership, pendantUrl }: User) =>
  isGuest
    ? undefined
    : {
        userId: id,
        userName: name,
        avatar: `/pictures/avatar/${name}`,
        pendantUrl: pendantUrl ?? (membership ? `/pictures/pendant/${membership}` : ""),
        isMembership: membership ? 1 : 0,
      };

export default {
  "GET /api/v1/superMember/memberZone": ({ query, user }) => {
    // The first record is set apart because its items can be dropped when the phone has them; the
    // other two are sent in full each time.
    const [gold, ...ranks] = ["yup_zq_hyyd_a", "Finish_Gold", "Popularity"].map((id) => rankRecord(id));
    const recommends = chosen("猜你喜欢", 8, isMemberFree);
    const known = query.alreadyCache === "1"; // the phone kept today's longest lists
    return {
      isShow: 1,
      userInfo: face(user),
      rankInfo: section("会员都在读", [{ ...gold, items: known ? [] : gold?.items }, ...ranks]),
      ads: ads(686, 232).slice(3, 7),
      dailyNewest: { ...chosen("今日入库", 7, isMemberFree, "往期入库"), dateStr: day(0) },
      recommends: { ...recommends, items: known ? [] : recommends.items },
    };
  },
  "GET /api/v1/superMember/recentFinishedBooks": ({ query }) => {
    const page = paged(finished, query);
    // The section is spread last, so where both have a field, the section's value replaces the
    // page's.
    return { ...page, ...section("最近完结", page.items.map(card), "全部完结") };
  },
  "GET /api/v1/superMember/dailyChoice": ({ query }) => {
    const days = Array.from({ length: 30 }, (_, i) => i);
    // Pages are cut from plain day numbers, and books are then chosen only for the days on the
    // requested page.
    const { pageIndex, pageSize, isLast, items } = paged(days, query, 10);
    const record = (ago: number) => {
      // The counts repeat every six days: today has 7 books, and so does the day six days ago;
      // yesterday has 3. This gives the app rows of uneven length.
      const count = [7, 3, 12, 4, 9, 1][ago % 6]!;
      return { date: ago ? day(ago) : "今天", bookList: choose(`daily ${ago}`, count, isMemberFree).map(card) };
    };
    return { page: pageIndex, pageSize, isLast, items: items.map(record) };
  },
  "GET /api/v1/superMember/entrance": ({ user }) => ({ superMemberInfo: entrance(user) }),
  "GET /api/v1/superMember/judgeSuperMemberShow": ({ user }) => ({
    isSuperMemberShowInLandPage: user.membership ? 0 : 1,
  }),
  "GET /api/v1/superMember/memberPopWin": ({ user }) => ({
    isMember: user.membership ? 1 : 0,
    popWinImg: "/pictures/banner/lanterns/718x436?title=会员免费读&note=万本好书，一次畅快&size=_375x218.png",
    popWinType: membershipOf(user).until ? 2 : 1,
    isShowPreposePopWin: 0,
    popWinOpenMemberText: membershipOf(user).until ? "开通会员免费读" : "首月特惠|8元开通会员",
    popWinAutoOpenMemberText: "可随时取消|6元开通，次月起15元",
  }),
} satisfies Feature;
