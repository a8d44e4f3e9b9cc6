/** How long a text may be, counted as it was typed, and what the reader is told about others. */
interface TextRule {
  min: number;
  max: number;
  ifEmpty: string;
  ifShort: string;
  ifLong: string;
}

/** What is wrong with a text, if anything. */
export function checkText({ length }: string, { min, max, ifEmpty, ifShort, ifLong }: TextRule) {
  if (!length) return ifEmpty;
  if (length < min) return ifShort;
  if (length > max) return ifLong;
}

export const NAME: TextRule = {
  min: 2,
  max: 25,
  ifEmpty: "书单名不能为空",
  ifShort: "书单名至少2个字哦",
  ifLong: "书单名最多25个字哦",
};

/** What a list is about. */
export const ABOUT: TextRule = {
  min: 5,
  max: 500,
  ifEmpty: "推荐语不能为空",
  ifShort: "书推荐语至少5个字哦",
  ifLong: "推荐语最多500个字哦",
};

/** What is said of a book in a list. */
export const WORDS: TextRule = {
  min: 5,
  max: 1000,
  ifEmpty: "推荐语不能为空",
  ifShort: "推荐语至少5个字哦",
  ifLong: "推荐语最多1000个字哦",
};

/** What is wrong with the texts of a list: what is missing comes before what is too short or too long. */
export const checkList = (name: string, about: string) =>
  (!name && NAME.ifEmpty) || (!about && ABOUT.ifEmpty) || checkText(name, NAME) || checkText(about, ABOUT);
