import { Dice } from "../dice.ts";
import { type Book, books } from "./books.ts";
import { readers } from "./people.ts";
import { groups } from "./tags.ts";

/** A collection of books that a reader has made. */
export interface BookList {
  id: string;
  name: string;
  about: string;
  owner: string;
  books: Book[];
  collected: number;
}

const NAMES = ["熬夜也要看完的", "二刷三刷还想刷的", "写给新读者的"];

function bookList(tag: string, i: number, all: Book[]): BookList {
  const name = `${NAMES[i]}${tag}文`;
  const dice = new Dice(`book list ${name}`);
  return {
    id: String(dice.whole(100_000, 999_999)),
    name,
    about: `${tag}爱好者的私藏，长期更新，欢迎补充。`,
    owner: dice.one(readers).name,
    books: dice.some(all, dice.whole(5, 30)),
    collected: dice.whole(3, 90_000),
  };
}

/** Up to three for each tag. */
export const bookLists = groups.flatMap(({ tags }) =>
  tags.flatMap(({ name, fits }) => {
    const all = books.filter(fits);
    return all.length < 5 ? [] : NAMES.slice(0, 1 + (all.length % 3)).map((_, i) => bookList(name, i, all));
  }),
);
