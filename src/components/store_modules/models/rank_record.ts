import { Book } from "#components/book_item/book.ts";
import { by, list, model, text } from "#core/model/decode.ts";

/** Ids come as numbers or as texts. */
const idText = by((found) => (found === undefined ? undefined : String(found)));

/** Leads to one period of a rank. */
export class RankButton extends model({
  title: text,
  tagId: idText,
  subTagId: idText,
  rankId: idText,
  rankPeriod: idText,
}) {}

/** A rank with its first books, as the store's sections hold several. */
export class RankRecord extends model({
  rankName: text.or(""),
  tagId: idText.or(""),
  subTagId: idText.or(""),
  rankId: idText.or(""),
  items: list(Book).required,
  extraButtons: list(RankButton).or([]),
}) {
  /** Ranks with only so many of their books. */
  static withFirst(count: number, records: readonly unknown[]) {
    const ranks = RankRecord.multipleDecode(records);
    for (const rank of ranks) rank.items.length = Math.min(rank.items.length, count);
    return ranks;
  }
}
