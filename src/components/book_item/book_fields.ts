const FLAGS = [
  "authorName",
  "bookStatus",
  "wordsCount",
  "tags",
  "outlineTags",
  "lastUpdateTime",
  "vipTime",
  "rankTag",
  "colorfulRankBg",
  "label",
  "unlike",
  "reason",
  "addBookshelf",
  "recommend",
] as const;

/** Which parts of a book an item shows. */
export interface BookFields extends Partial<Record<(typeof FLAGS)[number], boolean>> {
  /** What a rank counts: the icon beside the score. */
  rankIconKey?: string;
}

export const BookFields = {
  /** Reads the names that a section of the service lists, separated by commas. */
  fromString(names: string): BookFields {
    const given = new Set(names.split(",").map((name) => name.trim()));
    return Object.fromEntries(FLAGS.filter((flag) => given.has(flag)).map((flag) => [flag, true]));
  },
};
