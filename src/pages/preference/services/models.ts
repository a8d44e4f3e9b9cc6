import { answer, list, model, one, text } from "#core/model/decode.ts";

/** A kind of book that a reader can say they like. */
export class PreferenceTag extends model({ tagId: text.required, tagName: text.or(""), imgUrl: text }) {}

class PreferenceListModelData extends model({
  /** All that can be chosen. */
  tagList: list(PreferenceTag).required,
  /** The ids of those that the reader chose before. */
  userList: list(text).required,
}) {}

export class PreferenceListModel extends answer(one(PreferenceListModelData).required) {}
