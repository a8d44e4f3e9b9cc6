import { existsSync, readFileSync } from "node:fs";
import { Dice } from "../dice.ts";
import type { Book, Shelf } from "../library/books.ts";
import { isOldTimes, isPureLove } from "../library/fits.ts";
import { Pen } from "./pen.ts";
import { scenes } from "./scenes.ts";
import { entitle } from "./title.ts";

/** The kinds of cover that suit a book: the more often one is named, the more often it is chosen. */
const LOOKS: Record<Shelf, string> = {
  classics: "threadBound threadBound threadBound mountains waves window fields",
  ancient_romance: "lady lady oldCouple oldCouple swordsman blossom palace window lanterns moon mountains",
  modern_romance: "couple couple couple girl girl city bubbles rain fields silk blossom waves",
  pure_love: "friends friends friends rain city silk tiles forest moon",
  fairy: "swordsman lady oldCouple immortals immortals mountains moon waves bamboo",
  suspense: "forest rain moon city fields forest",
  science: "planet arcade planet city silk",
  history: "palace waves mountains threadBound fields swordsman",
  game: "arcade planet tiles forest city friends",
  short: "fields tiles bubbles rain window couple girl",
  literary: "fields tiles silk waves mountains",
};
const OLD_FRIENDS = "oldFriends oldFriends oldFriends bamboo mountains moon window";

const looksOf = (book: Book) => (isPureLove(book) && isOldTimes(book) ? OLD_FRIENDS : LOOKS[book.shelf]).split(" ");

/** Another stamp gives the book another cover; the prefix is for a picture that holds several. */
export function drawCover(book: Book, stamp = "", prefix?: string) {
  const dice = new Dice(book.id + stamp);
  const pen = new Pen(180, 240, dice, prefix);
  const scene = scenes[dice.one(looksOf(book))]!;
  entitle(pen, book.title, book.author, scene(pen));
  return pen.svg();
}

/** The cover as `npm run covers` has painted it, which browsers show faster than a drawing. */
export function paintedCover({ id }: Book) {
  const file = new URL(`../covers/${id}.webp`, import.meta.url);
  return existsSync(file) ? readFileSync(file) : undefined;
}
