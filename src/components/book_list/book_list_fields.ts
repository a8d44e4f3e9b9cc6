/** Which parts of a book list its item shows, besides the name, the covers and how many have collected it. */
export interface BookListFields {
  recommendation?: boolean;
  ownerName?: boolean;
  updateTime?: boolean;
  /** Counts what the list holds; else what readers make of it. */
  countRow?: boolean;
  /** Only with `countRow`. */
  bookCount?: boolean;
  /** Only without `countRow`. */
  redBean?: boolean;
  commentCount?: boolean;
  /** Takes away the line below the item. */
  isLast?: boolean;
}

export const BookListFields = {
  /** A list in its collector's own collection. */
  collect: { ownerName: true, redBean: true, updateTime: true, isLast: true },
  /** A list among those of others. */
  desc: { recommendation: true, ownerName: true, countRow: true, bookCount: true },
} satisfies Record<string, BookListFields>;
