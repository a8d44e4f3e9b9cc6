import { RankButton, rankUrl } from "#components/store_modules/models/rank_record.ts";
import type { Section } from "#components/store_modules/models/section.ts";
import { Module } from "#components/store_modules/module.tsx";
import { books, heading, pastUrl } from "#components/store_modules/sections.tsx";

/** Several ranks. Their heading leads to the first of them. */
export const ranks = (layout: "ranks_expanded" | "ranks_tabify_simple") => (section: Section, blockId: string) => {
  const { title, items } = section;
  if (!items?.length) return [];
  return [
    heading(section, rankUrl(RankButton.fromJson(items[0]))),
    Module.build(layout, { blockId, module: title, items }),
  ];
};

/** A section that editors fill at will. What it has held before bears the name of the action that leads there. */
export const ownPick = (page: string, number: number, fields?: string) =>
  books("books_top1_col2", ({ jumpTitle }, name) => pastUrl(page, name, jumpTitle), {
    module: `自定义栏目位${number}`,
    fields,
  });
