import { rankUrl } from "#components/store_modules/models/rank_record.ts";
import { Module } from "#components/store_modules/module.tsx";
import {
  books,
  buildSections,
  heading,
  moreBooks,
  pastPicks,
  type SectionTable,
} from "#components/store_modules/sections.tsx";
import { Tag } from "#components/tag_item/tag.ts";
import { readEach } from "#core/model/decode.ts";
import { api } from "#pages/book_store/services/api.ts";
import type { FinishedModelData } from "#pages/book_store/services/models/themed_list.ts";
import { ownPick, ranks } from "./sections.ts";

export interface FinishedTab {
  title: string;
  type: string;
  /** Its name in addresses. */
  name: string;
  /** "0": short stories. */
  operationTagType: string;
  /** The tag of all its books. */
  tagId: string;
}

function sectionsOf(pageName: string, isShort: boolean): SectionTable<FinishedModelData> {
  const past = pastPicks(pageName);
  const own = (number: number) => ownPick(pageName, number, isShort ? "tags" : undefined);
  return {
    hotTagList(items) {
      // The last one stands for all of them.
      const [all] = readEach(items.slice(-1), (tag) => Tag.fromJson(tag));
      return items.length ? [Module.build("tags_col3", { supTagId: all?.id, items })] : [];
    },
    selectBooksInfo: books("books_col4", past),
    goodBooksInfo: books("books_col4", past),
    hotFinishBooksInfo: books("books_col4", past),
    halfPriceBooksInfo({ title, jumpTitle, items }, recName) {
      if (!items?.length) return [];
      const section = { blockId: recName, module: title, items };
      return [
        heading({ title, jumpTitle }),
        Module.build("books_buyable", { ...section, recPageName: pageName, recName }),
      ];
    },
    ranksInfo: ranks("ranks_tabify_simple"),
    themeBooks1Info: own(1),
    themeBooks2Info: own(2),
    themeBooks3Info: own(3),
    themeBooks4Info: own(4),
    themeBooks5Info: own(5),
  };
}

/** The sections of a tab, then finished books without end. */
export async function loadFinished({ operationTagType, type }: FinishedTab, pageIndex: number) {
  const isShort = operationTagType === "0";
  if (pageIndex === 1) {
    const { data } = await api.getFinished(operationTagType, type);
    return { items: buildSections(sectionsOf(data.pageName ?? "", isShort), data) };
  }
  const { data } = await api.getFinishedMore(operationTagType, type, pageIndex - 1);
  const head = isShort ? heading({ title: data.title }) : heading(data, rankUrl(data));
  const options = { blockId: "getFinishedMore", fields: "authorName,wordsCount,tags" };
  return { items: moreBooks(data, options, head), isLast: data.isLast };
}
