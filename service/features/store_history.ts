/*
 * Serves the past issues of store sections, one issue per page, and a history of ads. An issue is
 * not stored but derived from its number: dates, theme and books all follow from it.
 */
import { type Feature, paged } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { both, type Fits, halfOf, isWebNovel } from "../library/fits.ts";
import { card, choose, day } from "../library/lists.ts";
import { LOVE, PURE_LOVE, tagOf } from "../library/tags.ts";

const ISSUES = 12;
const THEMES = ["春日限定", "", "深夜书单", "笑中带泪", "", "久别重逢"];

/** The books of a page whose sections have past issues. */
function fitsOf(page = ""): Fits {
  // Names of tags are tried first, so one that happens to begin with "ca" or "pure" still gets its
  // own filter.
  const theme = [...LOVE, ...PURE_LOVE].find(({ name }) => name === page);
  if (theme) return tagOf(theme.id)!.fits;
  return page === "index" ? isWebNovel : halfOf(/^(ca|pure)/.test(page) ? "2" : "1");
}

export default {
  "GET /api/v1/bookCity/actHistory": ({ query }) => paged([...ads(686, 230), ...ads(686, 230)], query),
  "GET /api/v1/bookCity/recBooksHistory": ({ query }) => {
    const { recPageName, recName } = query;
    // A missing, zero, negative or non-numeric page becomes issue 1.
    const issue = Math.max(1, Number(query.pageIndex) || 1);
    // Issue 3 gives 14, so it runs from `day(20)` to `day(14)` and is numbered 13 - 3 = 10. Issue
    // 12 is number 1 and the last; beyond it the items are empty.
    const weeks = (issue - 1) * 7;
    return {
      themeName: THEMES[issue % THEMES.length],
      qihao: String(ISSUES + 1 - issue),
      startTime: day(weeks + 6).replace("-", "."),
      endTime: day(weeks).replace("-", "."),
      isLast: issue >= ISSUES ? 1 : 0,
      items: issue > ISSUES ? [] : choose(`${recName} ${issue}`, 6, both(fitsOf(recPageName))).map(card),
      pageIndex: issue,
      pageSize: Number(query.pageSize ?? 1),
    };
  },
} satisfies Feature;
