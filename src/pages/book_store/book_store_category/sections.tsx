import { Module } from "../components/modules/module.tsx";
import { books, type SectionTable } from "../components/modules/sections.tsx";
import { TopRanksRow1 } from "../components/top_ranks/top_ranks_row1.tsx";
import type { StoreCategoryModelData } from "../services/models/store_category.ts";
import css from "./book_store_category.module.css";
import { type CategoryName, configs } from "./configs.ts";

const SHOWN_TAGS = 5;

/** Free books say so on their covers; what else the service writes there is for other pages. */
const withFreeLabel = (books: readonly any[]) =>
  books.map((book) => ({ ...book, bookIconText: book.isFreeBook ? "免费" : undefined }));

/** The sections of a page of a tab. The first one begins with what there is only once. */
export function sectionsOf(tab: CategoryName, { jumpExtraInfo }: StoreCategoryModelData, isFirst: boolean) {
  const { textColors, tagColors } = configs[tab];
  /** Four others at every load, after as many as stay. */
  const rotating = (fixedCount: number) => (items: readonly unknown[], name: string) =>
    Module.randomList(items, fixedCount, `${tab}_${name}`);
  const pastPicks = (name: string) => (title?: string) => `/store/${tab}/${name}?title=${title ?? ""}`;

  const sections: SectionTable<StoreCategoryModelData> = {
    topRankInfo: ({ title, jumpTitle, linkUrl, items }) =>
      items?.length
        ? [
            <div key="head" className={css.head}>
              {TopRanksRow1.build({
                module: title,
                actionTitle: jumpTitle,
                actionUrl: linkUrl,
                ranks: items,
                fields: "tags,rankTag",
                colors: textColors,
              })}
            </div>,
          ]
        : [],
    pureLoveTags(tags) {
      if (!isFirst || !tags.length) return [];
      const items = tags.slice(0, SHOWN_TAGS).map((tag: any) => ({ ...tag, tagUrl: tag.linkUrl ?? "" }));
      return [Module.build("tags_colorful", { items, colors: tagColors })];
    },
    praiseBooks: books("books_col4", pastPicks("praiseBooks"), { pick: rotating(0) }),
    limitFreeBooks: books(
      "books_col4",
      jumpExtraInfo?.limitHasFreeBooks === 1 ? `/store/free?name=${tab}` : "/tag/-20000",
    ),
    newBooks: books("books_col4", `/store/newbook?name=${tab}`, {
      pick: (items, name) => rotating(0)(withFreeLabel(items), name),
      fields: "label,authorName",
    }),
    finishBooks: books("books_col4", `/store/finished?name=${tab}`, { pick: rotating(0) }),
  };
  return sections;
}
