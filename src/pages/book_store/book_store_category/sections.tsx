import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Book } from "#components/book_item/book.ts";
import { RankButton } from "#components/store_modules/models/rank_record.ts";
import type { Section } from "#components/store_modules/models/section.ts";
import { Module } from "#components/store_modules/module.tsx";
import { books, heading, moreBooks, pastPicks, type SectionTable } from "#components/store_modules/sections.tsx";
import { Tag } from "#components/tag_item/tag.ts";
import { model, raw, readEach, readItems, text } from "#core/model/decode.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import type { StoreCategoryModelData, StoreCategoryMoreModelData } from "../services/models/store_category.ts";
import { topRanks } from "../shared/top_ranks/top_ranks_row1.tsx";
import css from "./book_store_category.module.css";
import { type CategoryName, configs } from "./configs.ts";

const SHOWN_TAGS = 5;

class Price extends model({ isFreeBook: raw }) {}

/** Free books say so on their covers; what else the service writes there is for other pages. */
const withFreeLabel = (items: readonly unknown[]) =>
  readItems(items, (item) =>
    Object.assign(Book.fromJson(item), { bookIconText: Price.fromJson(item).isFreeBook ? "免费" : "" }),
  );

/** Some tags lead nowhere. */
class TagLink extends model({ linkUrl: text.or("") }) {}

/** Ranks side by side. Their heading leads to the first of them. */
function ranks(section: Section, blockId: string) {
  const { title, items } = section;
  if (!items?.length) return [];
  const [{ tagId, rankId, rankPeriod } = new RankButton()] = readEach(items, (rank) => RankButton.decode(rank));
  return [
    heading(section, `/rank?tagId=-${tagId}&rankId=${rankId}&periodId=${rankPeriod}`),
    Module.build("ranks_expanded", { blockId, module: title, items }),
  ];
}

/** At the top of a tab the ranks stand on its colour, in a light theme a little higher. */
const Head = observer(function Head({ isFirst, children }: { isFirst: boolean; children: ReactNode }) {
  if (!isFirst) return children;
  return <div className={ZqTheme.data.isDark ? css.head : `${css.head} ${css.raised}`}>{children}</div>;
});

/** The sections of a page of a tab. The first one begins with what there is only once. */
export function sectionsOf(tab: CategoryName, { jumpExtraInfo }: StoreCategoryModelData, isFirst: boolean) {
  const { textColors, tagColors } = configs[tab];
  /** Four others at every load, after as many as stay. */
  const rotating = (fixedCount: number) => (items: readonly unknown[], name: string) =>
    Module.randomList(items, fixedCount, `${tab}_${name}`);
  const past = pastPicks(tab);
  const theme = (number: number) =>
    books("books_top1_col2", `/store/${tab}/themeBooks${number}?title=往期推荐`, { module: `自定义栏目位${number}` });

  const sections: SectionTable<StoreCategoryModelData> = {
    topRankInfo: (section) =>
      section.items?.length
        ? [
            <Head key="head" isFirst={isFirst}>
              {topRanks(section, textColors)}
            </Head>,
          ]
        : [],
    pureLoveTags(tags) {
      if (!isFirst || !tags.length) return [];
      const items = readEach(tags.slice(0, SHOWN_TAGS), (tag) =>
        Object.assign(Tag.fromJson(tag), { url: TagLink.fromJson(tag).linkUrl }),
      );
      if (!items.length) return [];
      return [Module.build("tags_colorful", { items, colors: tagColors })];
    },
    editorBooks: books("books_top1_col4", past, { pick: rotating(1) }),
    praiseBooks: books("books_col4", past, { pick: rotating(0) }),
    limitFreeBooks: books(
      "books_col4",
      jumpExtraInfo?.limitHasFreeBooks === 1 ? `/store/free?name=${tab}` : "/tag/-20000",
    ),
    donateRanks: ranks,
    newBooks: books("books_col4", `/store/newbook?name=${tab}`, {
      pick: (items, name) => rotating(0)(withFreeLabel(items), name),
      fields: "label,authorName",
    }),
    finishBooks: books("books_col4", `/store/finished?name=${tab}`, { pick: rotating(0) }),
    themeBooks1: theme(1),
    themeBooks2: theme(2),
    themeBooks3: theme(3),
    themeBooks4: theme(4),
    hardWorkRanks: ranks,
  };
  return sections;
}

/** The new books with which a tab goes on after its sections. */
export const newBooks = (page: StoreCategoryMoreModelData) =>
  moreBooks(
    page,
    { blockId: "getStoreCategoryMore", fields: "outlineTags,lastUpdateTime" },
    heading(page, "/store/newbook"),
  );
