import { Dice } from "../dice.ts";
import { type Book, books } from "./books.ts";
import { both, type Fits, isOnSale, isWebNovel } from "./fits.ts";

const DAY = 86_400_000;
/** The day so many days ago: 12-31. */
export const day = (days: number) => {
  const date = new Date(Date.now() - days * DAY);
  return [date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, "0")).join("-");
};

/** 863000 as readers see it: 86.3万. */
export const brief = (count: number) =>
  count < 10_000 ? String(Math.round(count)) : `${(count / 10_000).toFixed(1)}万`;

/** How long ago the newest chapter came out. */
function updated({ quiet }: Book) {
  if (quiet < 1 / 24) return `${Math.ceil(quiet * 24 * 60)}分钟前`;
  if (quiet < 1) return `${Math.floor(quiet * 24)}小时前`;
  return quiet < 2 ? "昨天" : day(Math.floor(quiet));
}

/** The record of a book in the answers of the store. */
export const card = (book: Book) => ({
  bookId: book.id,
  bookName: book.name,
  authorId: book.authorId,
  authorName: book.author,
  desc: book.blurb,
  bookStatusStr: book.finished ? "完结" : "连载",
  wordsCntStr: brief(book.words),
  lastUpdateTimeStr: updated(book),
  vipTimeStr: day(book.age),
  tag: book.tags,
  status: book.offSale ? 1 : 0,
  isMemberSerialBookShow: book.memberFree ? 1 : 0,
  intelliRecomInfoStr: `service_${book.id}`,
});

/** What the store chose for a section: by chance, but always the same books for the same name. */
export const choose = (name: string, count: number, fits: Fits = isWebNovel) =>
  new Dice(name).some(books.filter(both(isOnSale, fits)), count);

export const section = (title: string, items: readonly unknown[], jumpTitle = "更多", linkUrl?: string) => ({
  title,
  jumpTitle,
  linkUrl,
  items,
});

/** A section of books chosen by its title. */
export const chosen = (title: string, count: number, fits?: Fits, jumpTitle?: string, linkUrl?: string) =>
  section(title, choose(title, count, fits).map(card), jumpTitle, linkUrl);
