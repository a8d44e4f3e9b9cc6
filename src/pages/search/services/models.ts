import { answer, int, list, model, one, rawList, text } from "#core/model/decode.ts";

const some = text.or("");

/** What others look for. */
export class HotSearch extends model({ word: some, showLabel: some }) {}

export class SearchRecommendModelData extends model({
  /** Looked for when the reader submits an empty field. */
  recommend: some,
  hot: list(text).required,
  /** Leads to a rank; its query says "rankId" and "rankName". */
  rank: text,
  hotSearchs: list(HotSearch).or([]),
}) {}
export class SearchRecommendModel extends answer(one(SearchRecommendModelData).required) {}

/** One thing that a reader may mean by what they have typed. `components/association_kinds.tsx` tells the types. */
export class AssociationItem extends model({
  id: some,
  name: some,
  type: int,
  desc: some,
  linkUrl: text,
  intelliRecomInfoStr: text,
}) {}
export class SearchAssociationModel extends answer(one(model({ items: list(AssociationItem).required })).required) {}

class FilterOption extends model({ label: some, value: int }) {}

/** A choice by which results are narrowed; the first option leaves them whole. */
export class FilterCondition extends model({ title: some, key: some, items: list(FilterOption).required }) {}

/** Cards and conditions are read one by one. */
export class SearchResultModel extends answer(
  one(model({ isLast: int, cards: rawList.or([]), conditions: rawList.or([]) })).required,
) {}

/** A book list that a keyword has found. */
export class FoundBooklist extends model({
  bookListId: some,
  bookListName: some,
  ownerName: some,
  collectCntStr: some,
  bookCntStr: some,
  bookCoverList: list(text).required,
}) {}
export class SearchBooklistModel extends answer(
  one(model({ total: int, items: list(FoundBooklist).required })).required,
) {}
