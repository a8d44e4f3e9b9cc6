/*
 * Serves the book ranks: the tag tabs to choose from, the ranks that have books under a tag, and
 * the pages of a single rank. fitsOf turns the tag ids of a query into a filter, which goes to
 * ranked both for the list of ranks and for a page. A rank with no books for its first period
 * under that filter is left out of the list. Both versions of getAllRankList end in bookList and
 * differ in how their parameters are named.
 */
import { type Call, type Feature, paged } from "../feature.ts";
import type { Fits } from "../library/fits.ts";
import { PERIODS, placeCard, ranked, ranks } from "../library/ranks.ts";
import { LOVE, PURE_LOVE, tagOf } from "../library/tags.ts";

/**
 * Ids go out negated: tag 10304 is sent as "-10304", and fitsOf undoes this when it comes back.
 * The second sub-tag is the one marked hot.
 */
const tab = (id: number, subTags: typeof LOVE = []) => ({
  tagId: String(-id),
  tagName: tagOf(id)?.name ?? "全部",
  subTagList: subTags.map((tag, i) => ({ tagId: String(-tag.id), tagName: tag.title, isHot: i === 1 ? 1 : 0 })),
});

/** Ranks name their tags with a minus, except in the links of some pages. */
function fitsOf({ tagId, subTagId }: Call["query"]): Fits | undefined {
  // The sub-tag wins unless it is missing, 0 or not a number; then the tag counts. Looking up both
  // signs makes -10304 and 10304 find the same tag. An unknown tag gives undefined, so ranked gets
  // no filter.
  const id = Number(subTagId) || Number(tagId);
  return (tagOf(id) ?? tagOf(-id))?.fits;
}

function bookList(query: Call["query"], rankId = "", rankPeriod = 0) {
  const page = paged(ranked(rankId, rankPeriod, fitsOf(query), query.monthId), query);
  const { tagId, subTagId } = query;
  const rank = { tagId: Number(tagId), subTagId: Number(subTagId ?? 0), rankId, rankPeriod };
  // The cards stand last because page has items of its own, which they must replace.
  return { ...page, ...rank, items: page.items.map(placeCard) };
}

export default {
  "GET /api/v4/rank/getTagListConfig": () => ({
    operationTagTypeList: [
      { value: "-1", name: "网文", tagList: [tab(1), tab(10304, LOVE), tab(10305, PURE_LOVE), tab(1000)] },
      { value: "1", name: "出版", tagList: [tab(10015)] },
    ],
  }),
  "GET /api/v3/rank/getRankListConfig": ({ query }) => ({
    tagId: query.tagId,
    subTagId: query.subTagId,
    rankList: ranks
      .filter(({ id, periods }) => id !== "Hot_Book" && ranked(id, periods[0], fitsOf(query)).length)
      .map(({ id, name, group, description, periods, score, isPast }, order) => ({
        rankId: id,
        rankName: name,
        groupId: group,
        description,
        order,
        isPast: isPast ? 1 : 0,
        isPeriod: periods.length ? 1 : 0,
        periodList: periods.map((periodId, order) => {
          // Here order is the period's place within its rank; it hides the outer order, which is
          // the rank's place in the list.
          const { name, description } = PERIODS[periodId]!;
          return { periodId, periodName: name, order, periodDesc: description };
        }),
        isShowScore: score ? 1 : 0,
        scoreIcon: score ?? "",
      })),
  }),
  "GET /api/v3/rank/getAllRankList": ({ query }) => bookList(query, query.rankId, Number(query.rankPeriod ?? 0)),
  "GET /api/v1/rank/getAllRankList": ({ query }) => bookList({ ...query, tagId: query.categoryId }, query.rankName),
} satisfies Feature;
