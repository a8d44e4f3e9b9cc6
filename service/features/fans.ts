/*
 * Makes up the fans of a book and places the current user among them. Nothing is stored: both
 * routes rebuild the list from a seed that holds the book's id, and the user's rank is counted
 * against that list.
 */
import { Dice } from "../dice.ts";
import { type Feature, paged } from "../feature.ts";
import { personCard, personOf, readers } from "../library/people.ts";

/** The least that each level takes. */
const LEVELS = [1, 100, 500, 2000, 10_000];
const NAMES = ["路人粉", "新手粉", "铁粉", "真爱粉", "至尊粉"];

/** Now and then a book has none, or a handful. */
function fansOf(bookId = "") {
  // Each fan's points are the previous fan's times 0.6 to 1, so the list comes out in falling
  // order without a sort.
  const dice = new Dice(`book fans ${bookId}`);
  const count = dice.one([0, 4, readers.length, readers.length, readers.length]);
  let point = 30_000;
  return dice.some(readers, count).map((person) => {
    point = Math.ceil(point * dice.between(0.6, 1));
    return { ...personCard(person), point };
  });
}

/** The readers who gave most for a book. */
export default {
  "GET /api/v1/fans/list": ({ query }) => {
    const fans = fansOf(query.bookId);
    return { ...paged(fans, query), totalFans: fans.length ? String(fans.length) : "" };
  },
  "GET /api/v1/fans/userFans": ({ query, user }) => {
    if (user.isGuest) return { rank: 0, point: 0, nextLevelPoint: 1 };
    const { userId, nickName, avatar, pendantUrl } = personCard(personOf(user));
    const point = new Dice(`points ${query.bookId} ${user.id}`).one([0, 120, 860, 50_000]);
    // With 120 points the first higher threshold is 500, at index 2, which gives 铁粉. With 50,000
    // there is none: the index is -1, and the fallbacks 0 and an empty name apply.
    const next = LEVELS.findIndex((least) => least > point);
    // Zero points mean rank 0, unranked. Otherwise the rank is one more than the number of fans
    // with strictly more points.
    return {
      rank: point && fansOf(query.bookId).filter((fan) => fan.point > point).length + 1,
      ...{ userId, nickName, avatar, pendantUrl, point },
      nextLevelPoint: LEVELS[next] ?? 0,
      nextLevelName: NAMES[next] ?? "",
    };
  },
} satisfies Feature;
