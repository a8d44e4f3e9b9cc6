/// <reference types="vite/client" />
import { Dice } from "../dice.ts";

// One line a book: title|author|tags|blurb. A new line is a new book, with a cover, numbers and an id of its own.
// A "/" in the title is where its cover breaks it, if words alone don't tell.
const texts = import.meta.glob<string>("./shelves/*.txt", { eager: true, query: "?raw", import: "default" });

const SHELVES = [
  "classics",
  "ancient_romance",
  "modern_romance",
  "pure_love",
  "fairy",
  "suspense",
  "science",
  "history",
  "game",
  "short",
  "literary",
] as const;
export type Shelf = (typeof SHELVES)[number];

export interface Book {
  id: string;
  name: string;
  /** The name as it is set on the cover. */
  title: string;
  author: string;
  /** 18 digits long, a number in answers: whoever reads it carelessly gets another author. */
  authorId: bigint;
  blurb: string;
  tags: string[];
  shelf: Shelf;
  finished: boolean;
  words: number;
  /** The price in yuan. */
  price: number;
  /** How much it is read, from 0 to 1. */
  heat: number;
  /** Days since the first chapter. */
  age: number;
  /** Days since the newest chapter. */
  quiet: number;
  free: boolean;
  /** Members read it for free. */
  memberFree: boolean;
  offSale: boolean;
}

function book(line: string, shelf: Shelf): Book {
  const [title = "", author = "", tags = "", blurb = ""] = line.split("|");
  const name = title.replaceAll("/", "");
  const dice = new Dice(name);
  const long = !["short", "literary", "classics"].includes(shelf);
  const offered = shelf !== "classics"; // in campaigns: new, free, read by members
  const id = String(dice.whole(10_000_000, 99_999_999));
  const finished = !long || dice.roll() < 0.55;
  return {
    id,
    name,
    title,
    author,
    authorId: 700_000_000_000_000_001n + BigInt(new Dice(author).whole(0, 9_999_999_999)) * 2n,
    blurb,
    tags: tags.split(" "),
    shelf,
    finished,
    words: Math.round(
      long
        ? 150_000 * 12 ** dice.roll()
        : shelf === "short"
          ? dice.between(9_000, 60_000)
          : dice.between(90_000, 800_000),
    ),
    price: dice.whole(4, 30) + dice.one([0, 0.5, 0.8, 0.9]),
    heat: dice.roll(),
    age: offered ? Math.ceil(900 * dice.roll() ** 2) : 2000,
    quiet: finished ? dice.between(30, 400) : 20 * dice.roll() ** 3,
    free: offered && dice.roll() < 0.2,
    memberFree: offered && dice.roll() < 0.3,
    offSale: dice.roll() < 0.015,
  };
}

export const books = SHELVES.flatMap((shelf) =>
  (texts[`./shelves/${shelf}.txt`] ?? "")
    .split("\n")
    .filter(Boolean)
    .map((line) => book(line, shelf)),
);

const byId = new Map(books.map((book) => [book.id, book]));
/** The book with this id; an id that the library lacks always gives the same other book. */
export const bookOf = (id: string) => byId.get(id) ?? new Dice(id).one(books);
