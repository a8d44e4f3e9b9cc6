import { answer, int, list, model, one, text } from "#core/model/decode.ts";

/** A book whose first chapters can be read here. */
export class QuickReadBook extends model({
  authorId: text,
  authorName: text.or(""),
  bookId: text.or(""),
  bookName: text.or(""),
  tags: list(text).or([]),
  rankName: text.or(""),
  rankNum: int.or(0),
  /** What it is advertised with. */
  channelCopywriting: text.or(""),
  /** The trace of the recommendation. */
  intelliRecomInfoStr: text.or(""),
}) {}

class NewWelfareListInfo extends model({ items: list(QuickReadBook).or([]) }) {}
class BooksModelData extends model({ newWelfareListInfo: one(NewWelfareListInfo) }) {}
export class BooksModel extends answer(one(BooksModelData)) {}
