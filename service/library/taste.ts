import { Dice } from "../dice.ts";
import { perUser, type User } from "../users.ts";
import { type Book, bookOf, books } from "./books.ts";
import { both, type Fits, isOnSale, isWebNovel } from "./fits.ts";
import { tagOf } from "./tags.ts";

/** What a reader has told of their taste, by ids. */
export const tasteOf = perUser(() => ({
  /** Books that they know already or do not care for. */
  unwanted: new Set<string>(),
  /** Tags that they have chosen. */
  tags: [] as string[],
  /** Books that they were recommended before. */
  shown: new Set<string>(),
}));

const shared = (one: Book, other: Book) => one.tags.filter((tag) => other.tags.includes(tag)).length;

/** Books like those that a reader reads and unlike those that they have waved off, new ones every time, each with the reason. */
export function recommend(user: User, read: readonly Book[], count: number) {
  const taste = tasteOf(user);
  const liked = taste.tags.map((id) => tagOf(id)!);
  const disliked = [...taste.unwanted].map(bookOf);
  const isOpen: Fits = (book) => !taste.unwanted.has(book.id) && !read.includes(book);
  const open = books.filter(both(isOnSale, isWebNovel, isOpen));
  let fresh = open.filter(({ id }) => !taste.shown.has(id));
  if (fresh.length < count) {
    taste.shown.clear();
    fresh = open;
  }
  const dice = new Dice(`${user.id} ${taste.shown.size}`);
  const sum = (others: readonly Book[], book: Book) => others.reduce((total, other) => total + shared(book, other), 0);
  const score = (book: Book) =>
    Math.sqrt(sum(read, book)) +
    3 * liked.filter(({ fits }) => fits(book)).length -
    2 * sum(disliked, book) +
    2 * dice.roll();
  const chosen = fresh
    .map((book) => ({ book, score: score(book) }))
    .sort((one, other) => other.score - one.score)
    .slice(0, count);
  return chosen.map(({ book }) => {
    taste.shown.add(book.id);
    const tag = liked.find(({ fits }) => fits(book));
    const like = read.find((other) => shared(book, other) > 1);
    return { book, reason: tag ? `你喜欢「${tag.name}」` : like ? `因为你在读《${like.name}》` : "" };
  });
}
