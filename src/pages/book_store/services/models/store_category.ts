/*
 * Describes a category tab of the store: the first answer with all its sections, and the answer
 * for further books of one section. Sections are not marked required, so code that shows them must
 * cope with a missing one, whereas the data around them is required in both answers.
 */
import { LimitFreeBooks, paged, Section } from "#components/store_modules/models/section.ts";
import { answer, int, model, one, rawList, text } from "#core/model/decode.ts";

export class StoreCategoryModelData extends model({
  topRankInfo: one(Section),
  pureLoveTags: rawList,
  editorBooks: one(Section),
  praiseBooks: one(Section),
  limitFreeBooks: one(LimitFreeBooks),
  donateRanks: one(Section),
  newBooks: one(Section),
  finishBooks: one(Section),
  themeBooks1: one(Section),
  themeBooks2: one(Section),
  themeBooks3: one(Section),
  themeBooks4: one(Section),
  hardWorkRanks: one(Section),
  jumpExtraInfo: one(
    model({
      finishType: int,
      /** 1: the free books' heading leads to the tab's own free page. */
      limitHasFreeBooks: int,
    }),
  ),
}) {}

export class StoreCategoryModel extends answer(one(StoreCategoryModelData).required) {}

/**
 * Spreads the shared paging fields whole and adds what the section's heading needs.
 */
export class StoreCategoryMoreModelData extends model({ ...paged, title: text, jumpTitle: text, linkUrl: text }) {}

export class StoreCategoryMoreModel extends answer(one(StoreCategoryMoreModelData).required) {}
