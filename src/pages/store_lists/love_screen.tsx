import { Module } from "#components/store_modules/module.tsx";
import { books, buildSections, first, pastPicks, type SectionTable } from "#components/store_modules/sections.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { api } from "#pages/book_store/services/api.ts";
import type { DiyRecommendation, LoveModelData } from "#pages/book_store/services/models/love.ts";
import { ModuleList } from "./components/module_list.tsx";
import { ThemeTabs } from "./components/theme_tabs.tsx";
import type { Theme } from "./services/themes.ts";

const PAGE = 1;
const THEMES: readonly Theme[] = [
  { title: "现言", id: "10001", name: "modernLove", type: "1" },
  { title: "古言", id: "10002", name: "ancientLove", type: "2" },
  { title: "幻情", id: "10003", name: "fantasyFairy", type: "3" },
  { title: "快穿", id: "10004", name: "fastPass", type: "4" },
  { title: "青春", id: "10005", name: "youth", type: "5" },
  { title: "悬疑", id: "10006", name: "suspense", type: "6" },
];
/** So many of a theme's tags stand before the one for the whole theme. */
const SHOWN_TAGS = 4;

export function sectionsOf({ title, id, name }: Theme): SectionTable<LoveModelData> {
  const past = pastPicks(name);
  const rank = (rankId: string) => `/rank?tagId=-10304&subTagId=-${id}&rankId=${rankId}`;
  /** Books of one tag, which an editor has chosen. */
  const ofTag = (section: DiyRecommendation, blockId: string, jumpTitle = section.jumpTitle) => {
    const { recName, recTagId, recTagName, linkUrl, items } = section;
    const url = recTagName ? `/tag/${recTagId}?subTagId=${id}` : `/tag/${id}`;
    const build = books("books_top1_col2", url, { module: recName });
    return build({ title: recTagName || recName, jumpTitle, linkUrl, items }, blockId);
  };
  return {
    bannerList: (items) => (items.length ? [Module.build("banner_swiper", { items })] : []),
    secondCats(items) {
      if (!items.length) return [];
      const all = { id: Number(id), name: `全部${title}`, tagUrl: `/tag/${id}` };
      return [Module.build("tags_col5", { subTagId: id, items: [...items.slice(0, SHOWN_TAGS), all] })];
    },
    goodQualityBooks: books("books_col4", past),
    editorBooks: books("books_col4", past, { pick: first(4) }),
    hotRank: books("books_col4", rank("ZeroRadod_HotSale")),
    goodNewBooks: books("books_top1_col2", past),
    diyRecOne: (section, blockId) => ofTag(section, blockId, "更多"),
    diyRecTwo: (section, blockId) => ofTag(section, blockId),
    diyRecThree: (section, blockId) => ofTag(section, blockId),
    newFreeBooks: books("books_col1", rank("ZeroRadod_NewBook")),
    finshRank: books("books_col4", rank("ct_zq")),
  };
}

async function load(theme: Theme) {
  const { data } = await api.getLove(theme.type);
  return { items: buildSections(sectionsOf(theme), data), isLast: true };
}

/** Romance by its themes. */
const LoveScreen = ({ name }: { name: string }) => (
  <ThemeTabs title="言情" type={PAGE} name={name} themes={THEMES}>
    {(theme) => (
      <ModuleList
        data={new ReportableData({ eventType: "P", page: `bookstore_${theme.name}` })}
        load={() => load(theme)}
      />
    )}
  </ThemeTabs>
);
export default LoveScreen;
