import { Dice } from "../dice.ts";
import { type Book, books } from "./books.ts";

export type Fits = (book: Book) => boolean;

const DAY = 86_400_000;
const day = (days: number) =>
  new Date(Date.now() - days * DAY).toLocaleDateString("zh-CN", { month: "2-digit", day: "2-digit" });

/** 863000 as readers see it: 86.3万. */
export const short = (count: number) =>
  count < 10_000 ? String(Math.round(count)) : `${(count / 10_000).toFixed(1)}万`;

/** How long ago the newest chapter came out. */
function updated({ name, finished }: Book) {
  const dice = new Dice(`${name} updated`);
  if (finished) return day(dice.whole(30, 400)).replace("/", "-");
  return dice.one([`${dice.whole(2, 59)}分钟前`, `${dice.whole(1, 23)}小时前`, "昨天"]);
}

/** The record of a book in the answers of the store. */
export const card = (book: Book) => ({
  bookId: book.id,
  bookName: book.name,
  authorId: book.authorId,
  authorName: book.author,
  desc: book.blurb,
  bookStatusStr: book.finished ? "完结" : "连载",
  wordsCntStr: short(book.words),
  lastUpdateTimeStr: updated(book),
  vipTimeStr: day(book.age).replace("/", "-"),
  tag: book.tags,
  status: book.offSale ? 1 : 0,
  isMemberSerialBookShow: book.memberFree ? 1 : 0,
  intelliRecomInfoStr: `service_${book.id}`,
});

export const isPublished: Fits = ({ shelf }) => shelf === "classics" || shelf === "literary";
/** A book written for this store, as nearly all of its pages show them. */
export const isWebNovel: Fits = (book) => !isPublished(book);

/** What the store chose for a section: by chance, but always the same books for the same name. */
export const choose = (name: string, count: number, fits: Fits = isWebNovel) =>
  new Dice(name).some(
    books.filter((book) => !book.offSale && fits(book)),
    count,
  );

export const section = (title: string, items: readonly unknown[], jumpTitle = "更多", linkUrl?: string) => ({
  title,
  jumpTitle,
  linkUrl,
  items,
});

const ROMANCE = ["ancient_romance", "modern_romance", "fairy", "suspense"];
export const isPureLove: Fits = ({ shelf }) => shelf === "pure_love";
export const isRomance: Fits = ({ shelf }) => ROMANCE.includes(shelf);
export const isNew: Fits = ({ age }) => age < 120;
/** Tests for a book of one of these shelves or with one of these tags. */
export const among =
  (...names: string[]): Fits =>
  ({ shelf, tags }) =>
    names.includes(shelf) || names.some((name) => tags.includes(name));

/** The two halves of the store that most operations tell apart by a `type`: "1" romance, "2" pure love. */
export const halfOf = (type: string | undefined) => (type === "2" ? isPureLove : isRomance);
