import { Book } from "#components/book_item/book.ts";
import { answer, by, int, list, model, one, text } from "#core/model/decode.ts";

const books = list(Book).or([]);

class HeaderInfo extends model({
  title: text.or(""),
  /** How many of the books are shown at a time. */
  displayNum: int.or(8),
  items: books,
}) {}

class FlowInfo extends model({ items: books }) {}

class RecommendModelData extends model({
  headerInfo: by((found) => HeaderInfo.fromJson(found ?? {})),
  flowInfo: by((found) => FlowInfo.fromJson(found ?? {})),
}) {}

export class RecommendModel extends answer(one(RecommendModelData).required) {}

class YouthRecommendModelData extends model({ items: books }) {}

export class YouthRecommendModel extends answer(one(YouthRecommendModelData).required) {}
