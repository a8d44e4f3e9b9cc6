/*
 * Describes the answers behind the two love-themed tabs, their tag list and the further pages of a
 * section. Field names are the keys looked up in the service's JSON, so renaming one here loses
 * its data. Each answer except the tag list wraps a data class that is marked required, while the
 * sections inside are not.
 */
import { paged, Section } from "#components/store_modules/models/section.ts";
import { answer, id, int, list, model, one, rawList, text } from "#core/model/decode.ts";

/** A block that recommends the books of one tag. */
export class DiyRecommendation extends model({
  title: text,
  subTitle: text,
  jumpTitle: text,
  linkUrl: text,
  jumpTagId: id,
  jumpSubTagId: id,
  recName: text,
  recTagId: id,
  recTagName: text,
  items: rawList,
}) {}

export class LoveModelData extends model({
  bannerList: rawList,
  secondCats: rawList,
  goodQualityBooks: one(Section),
  editorBooks: one(Section),
  hotRank: one(Section),
  goodNewBooks: one(Section),
  finshRank: one(Section), // the service spells it so
  newFreeBooks: one(Section),
  diyRecOne: one(DiyRecommendation),
  diyRecTwo: one(DiyRecommendation),
  diyRecThree: one(DiyRecommendation),
}) {}

export class LoveModel extends answer(one(LoveModelData).required) {}

/** One tab of a theme page. */
class LoveTagModelData extends model({ title: text, name: text, id, type: int }) {}

/**
 * Spells out the envelope itself instead of using `answer`, since its data is a list of tabs and
 * it also reads `traceId`.
 */
export class LoveTagModel extends model({ traceId: text, code: int, msg: text, data: list(LoveTagModelData) }) {}

export class PureLoveModelData extends model({
  topRankInfo: one(Section),
  goodQualityBooks: one(Section),
  praiseBooks: one(Section),
  ranks: one(Section),
  freeBooks: one(Section),
  themeBooks1: one(Section),
  themeBooks2: one(Section),
  themeBooks3: one(Section),
  hotNewBooks: one(Section),
}) {}

export class PureLoveModel extends answer(one(PureLoveModelData).required) {}

/**
 * Takes `total` out of the shared paging fields by destructuring; `_` is never read. The further
 * pages below then declare every paging field but that one.
 */
const { total: _, ...pagedWithoutTotal } = paged;

class PureLoveMoreModelData extends model({
  ...pagedWithoutTotal,
  title: text,
  jumpTitle: text,
  linkUrl: text,
}) {}

export class PureLoveMoreModel extends answer(one(PureLoveMoreModelData).required) {}
