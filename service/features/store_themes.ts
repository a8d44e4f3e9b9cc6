/*
 * Serves the theme pages, one for each tab of the two groups of tags. `themeOf` turns the tab
 * number of a query into a tag, and the filter of that tag then runs through every section and
 * rank of the page. One group has a single page, the other two scenes and a paged list of books.
 */
import { type Feature, paged } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { books } from "../library/books.ts";
import { both, type Fits, isFinished, isFree, isNew, isOnSale } from "../library/fits.ts";
import { card, chosen, section } from "../library/lists.ts";
import { rankRecord } from "../library/ranks.ts";
import { LOVE, PURE_LOVE, subTagsOf, type Tag, tagCard, tagOf } from "../library/tags.ts";

/**
 * Tabs count from 1: "3" takes the tab at index 2. A number past the end, or text that is no
 * number, falls back to the first tab.
 */
const themeOf = (tabs: typeof LOVE, type = "1") => tagOf((tabs[Number(type) - 1] ?? tabs[0]!).id)!;

/** A section that an editor fills by hand for one tag. */
function byHand(recName: string, tag: Tag, fits: Fits) {
  // A book must fit both the theme and the sub tag. `jumpTitle` is taken over from `chosen`, while
  // the jump ids lead to the sub tag.
  const { items, jumpTitle } = chosen(recName, 5, both(fits, tag.fits));
  const more = { title: recName, subTitle: "", jumpTitle, jumpTagId: tag.id, jumpSubTagId: 0 };
  return { ...more, recName, recTagId: tag.id, recTagName: tag.name, items };
}

function love(theme: Tag) {
  const { fits } = theme;
  // The cast promises at least three sub tags. `byHand` reads the first three unchecked, so a
  // theme with fewer would fail here.
  const [one, two, three, ...others] = subTagsOf(theme) as [Tag, Tag, Tag];
  return {
    bannerList: ads(686, 232).slice(5, 9),
    secondCats: [one, two, three, ...others].slice(0, 4).map(tagCard),
    goodQualityBooks: chosen("精品推荐", 4, fits, "往期"),
    editorBooks: chosen("小编私藏", 4, fits, "往期"),
    hotRank: chosen("热销榜", 4, fits),
    goodNewBooks: chosen("新书速递", 5, both(fits, isNew), "往期"),
    finshRank: chosen("完结榜", 4, both(fits, isFinished)),
    newFreeBooks: chosen("免费新书", 3, both(fits, isFree)),
    diyRecOne: byHand("编辑自选一", one, fits),
    diyRecTwo: byHand("编辑自选二", two, fits),
    diyRecThree: byHand("编辑自选三", three, fits),
  };
}

const ranksOf = (title: string, fits: Fits, ids: string[], subTagId: number) => {
  // The main tag is fixed and the theme goes in as the negated sub tag: id 10311 would become
  // -10311.
  const options = { count: 10, tagId: -10305, subTagId: -subTagId, fits };
  return section(
    title,
    ids.map((id) => rankRecord(id, options)),
  );
};

/**
 * Takes the same single tag as `second`, which lets the handler pick either function and call it
 * in one expression.
 */
const first = ({ fits, id }: Tag) => ({
  topRankInfo: ranksOf("热门榜单", fits, ["Popularity", "Month_Ticket", "Finish_Gold"], id),
  hotNewBooks: chosen("热门新书", 4, both(fits, isNew), "往期"),
  ranks: ranksOf("精选榜单", fits, ["Donate", "Red_Bean"], id),
  goodQualityBooks: chosen("精品推荐", 4, fits, "往期"),
});

const second = ({ fits, id }: Tag) => ({
  praiseBooks: chosen("口碑佳作", 6, fits, "往期"),
  freeBooks: ranksOf("免费畅读", fits, ["Popularity"], id),
  themeBooks1: chosen("双向奔赴", 5, fits, "往期推荐"),
  themeBooks2: chosen("势均力敌", 5, fits, "往期推荐"),
});

export default {
  "GET /api/v1/bookCity/getConfigTabInfo": ({ query }) => (query.type === "2" ? PURE_LOVE : LOVE),
  "GET /api/v2/bookCity/yq/baseInfo": ({ query }) => love(themeOf(LOVE, query.type)),
  "GET /api/v2/bookCity/pureLove/baseInfo": ({ query }) =>
    (query.scene === "2" ? second : first)(themeOf(PURE_LOVE, query.type)),
  "GET /api/v2/bookCity/pureLove/findBookInfo": ({ query }) => {
    const { fits } = themeOf(PURE_LOVE, query.type);
    // Keeps the order of `books`, since nothing is sorted, so a book stays on its page as long as
    // the books on sale do not change.
    const page = paged(books.filter(both(fits, isOnSale)), query, 10);
    return { ...page, ...section("免费好书", page.items.map(card), "更多", "/tag/-20000") };
  },
} satisfies Feature;
