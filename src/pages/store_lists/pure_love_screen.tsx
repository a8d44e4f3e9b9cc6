/*
 * Shows pure love books under tabs of themes and loads a separate list for each theme. A theme's
 * `type` goes into the requests, its `name` into the table of sections and its `title` into the
 * reported data. The first two pages are built from sections by that table; the third holds free
 * books and ends the list.
 */
import { RankButton, RankRecord, rankUrl } from "#components/store_modules/models/rank_record.ts";
import {
  books,
  buildSections,
  heading,
  moreBooks,
  pastPicks,
  type SectionTable,
} from "#components/store_modules/sections.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { api } from "#pages/book_store/services/api.ts";
import type { PureLoveModelData } from "#pages/book_store/services/models/love.ts";
import { topRanks } from "#pages/book_store/shared/top_ranks/top_ranks_row1.tsx";
import { ModuleList } from "./components/module_list.tsx";
import { ownPick, ranks } from "./components/sections.ts";
import { ThemeTabs } from "./components/theme_tabs.tsx";
import css from "./pure_love_screen.module.css";
import type { Theme } from "./services/themes.ts";

const PAGE = 2;
const THEMES: readonly Theme[] = [
  { title: "现纯", name: "caxcTab", type: "1" },
  { title: "古纯", name: "cagcTab", type: "2" },
  { title: "幻纯", name: "cahcTab", type: "3" },
  { title: "衍生", name: "caysTab", type: "4" },
];
const LOOK = { padding: `0 ${ppx(4)}`, labelPadding: `0 ${ppx(12)}` };

/** The last page that is made of sections. */
const LAST_STATIC_PAGE = 2;
const RANK_COLORS = ["#8FB3E2", "#537EB6", "#4673AE"];

/**
 * Here `page` is the `name` of a theme, such as "caxcTab", and not a page index. The builders need
 * it, so the table is made anew for each load.
 */
function sectionsOf(page: string): SectionTable<PureLoveModelData> {
  // One value for the three sections of books that take it; free books lead to their rank instead.
  const past = pastPicks(page);
  const own = (number: number) => ownPick(page, number);
  return {
    topRankInfo: (section, name) =>
      section.items?.length
        ? [
            <div key={name} className={css.band}>
              {topRanks(section, RANK_COLORS)}
            </div>,
          ]
        : [],
    hotNewBooks: books("books_col4", past),
    ranks: ranks("ranks_expanded"),
    goodQualityBooks: books("books_col4", past),
    praiseBooks: books("books_col2", past),
    freeBooks(section, name) {
      // The items of this section are ranks, not books, and only the first rank is used. Without
      // one the section is left out.
      const [rank] = section.items ?? [];
      if (!rank) return [];
      const build = books("books_top1_col2", rankUrl(RankButton.fromJson(rank)));
      // The section keeps its own fields, but its ranks are replaced by the books of the first
      // rank, so that the common builder can show it like any other section of books.
      return build({ ...section, items: RankRecord.fromJson(rank).items }, name);
    },
    themeBooks1: own(1),
    themeBooks2: own(2),
    themeBooks3: own(3),
  };
}

/** Two pages of sections, then one of free books. */
async function load({ name, type }: Theme, pageIndex: number) {
  if (pageIndex <= LAST_STATIC_PAGE) {
    const { data } = await api.getPureLove(type, pageIndex);
    return { items: buildSections(sectionsOf(name), data) };
  }
  // This request counts its pages from 1 again: page 3 of the list asks for 3 - 2 = 1.
  const { data } = await api.getPureLoveMore(type, pageIndex - LAST_STATIC_PAGE);
  const options = { blockId: "getPureLoveMore", fields: "outlineTags,lastUpdateTime" };
  // The end is set here, whatever the service answers, so this is the last page to load.
  // `titleTag` stands after the spread so that it wins over one in the data.
  return { items: moreBooks(data, options, heading({ ...data, titleTag: "免费" })), isLast: true };
}

/** Pure love by its themes. */
const PureLoveScreen = ({ name }: { name: string }) => (
  <ThemeTabs title="纯爱" type={PAGE} name={name} themes={THEMES} look={LOOK} isScrollable>
    {(theme) => (
      <ModuleList
        data={new ReportableData({ eventType: "P", page: "purelove", pageType: theme.title })}
        load={({ pageIndex }) => load(theme, pageIndex)}
      />
    )}
  </ThemeTabs>
);
export default PureLoveScreen;
