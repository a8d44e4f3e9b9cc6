import { Book } from "#components/book_item/book.ts";
import { by, extras, list, model, readItems, text } from "#core/model/decode.ts";

/** Ids come as numbers or as texts. */
const idText = by((found) => (found === undefined ? undefined : String(found)));

/** A way to one period of a rank. */
export class RankButton extends model({
  title: text,
  tagId: idText,
  subTagId: idText,
  rankId: idText,
  rankPeriod: idText,
}) {}

interface RankPlace {
  tagId?: string;
  subTagId?: string;
  rankId?: string;
  rankPeriod?: string | number;
}

/** Leads to one period of a rank. */
export const rankUrl = ({ tagId, subTagId, rankId, rankPeriod }: RankPlace) =>
  `/rank?tagId=${tagId ?? null}&subTagId=${subTagId ?? null}&rankId=${rankId ?? null}&periodId=${rankPeriod ?? null}`;

/** All ranks of a section stand in the page at once. */
const MOST = 50;

/** A rank with its first books, as the store's sections hold several. */
export class RankRecord extends model({
  rankName: text.or(""),
  tagId: idText.or(""),
  subTagId: idText.or(""),
  rankId: idText.or(""),
  items: list(Book).required,
  extraButtons: extras(RankButton).or([]),
}) {
  /** As many ranks as a reader may look through. */
  static readAll(records: readonly unknown[]) {
    return readItems(records.slice(0, MOST), (rank) => RankRecord.decode(rank));
  }

  /** Ranks with only so many of their books. */
  static withFirst(count: number, records: readonly unknown[]) {
    const ranks = RankRecord.readAll(records);
    for (const rank of ranks) rank.items.length = Math.min(rank.items.length, count);
    return ranks;
  }
}
