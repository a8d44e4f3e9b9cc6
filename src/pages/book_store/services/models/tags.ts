import { answer, id, int, list, model, one, raw, rawList, text } from "#core/model/decode.ts";

class TagBlock extends model({ title: text, items: rawList }) {}

/** The tags of one group of the directory. */
class TagsModelData extends model({
  oneLevelTagList: rawList,
  tagId: id,
  tagName: text,
  tagList: rawList,
  hotTagInfo: one(TagBlock).required,
  recommendTagInfo: one(TagBlock).required,
}) {}

export class TagsModel extends answer(one(TagsModelData).required) {}

/** A row of choices that narrow a tag's books; the choice is sent under `key`. */
export class TagCondition extends model({
  title: text,
  key: text,
  defaultValue: id,
  items: list(model({ label: text, value: id })).required,
}) {}

class TagDetailModelData extends model({
  tagId: id,
  tagName: text,
  pageIndex: int,
  pageSize: int,
  isLast: int,
  conditions: list(TagCondition).required,
  items: rawList,
  /** Texts by key; the page shows each once. */
  tips: raw,
}) {}

export class TagDetailModel extends answer(one(TagDetailModelData).required) {}
