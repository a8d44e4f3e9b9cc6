/*
 * Times how long a long answer takes to become objects, with `JSON.parse` alone or through the
 * client's parser and the model's classes. Both get the same text, and fetching and lengthening it
 * stay outside the timed function.
 */
import { Book } from "#components/book_item/book.ts";
import { parseJson } from "#core/http/json.ts";
import { answer, list } from "#core/model/decode.ts";
import { timeOf } from "./time_of.ts";

class Books extends answer(list(Book).required) {}

/** A thousand books as the service writes them. */
async function thousandBooks() {
  const text = await (await fetch("/api/v1/demo/books")).text();
  const books = text.slice(text.indexOf("["), text.lastIndexOf("]") + 1);
  // Ten copies without their brackets are joined by the commas that an array gets as text, so
  // [a,b] becomes [a,b,a,b,…]. The replacement is a function because a dollar sign in a plain
  // string could be taken for a pattern.
  return text.replace(books, () => `[${Array.from({ length: 10 }, () => books.slice(1, -1))}]`);
}

export async function parse() {
  const text = await thousandBooks();
  return { books: await timeOf(() => JSON.parse(text)) };
}

/** Every digit of a long id included. */
export async function decode() {
  const text = await thousandBooks();
  // Ten copies make a thousand only if the service sends a hundred books; with another number the
  // times could not be compared.
  if (Books.fromJson(parseJson(text)).data.length !== 1000) throw new Error("These are not a thousand books");
  return { books: await timeOf(() => Books.fromJson(parseJson(text))) };
}
