import { by, id, int, list, model, text } from "#core/model/decode.ts";

/** A count comes as a number, else as a text made for reading. */
const count = (name: string) =>
  by((found, json) => int.read(found, json)?.toString() ?? text.read(json[`${name}Str`] ?? undefined, json)).from(name);

const amount = model({ count: text, unit: text });

/** The red beans come as a text, or as a count with its unit. */
export const redBean = by((found, json): string | undefined => {
  if (found !== undefined) return text.read(found, json);
  if (json.redBean == null || typeof json.redBean === "string") return json.redBean ?? undefined;
  const { count, unit = "" } = amount.fromJson(json.redBean);
  return count === undefined ? undefined : count + unit;
});

/** A collection of books that a reader has made. */
export class BookList extends model({
  bookListId: by((found) => (typeof found === "string" ? found : id.read(found, {}))).from("id", "bookListId"),
  bookListName: text,
  recommendation: text,
  type: int,
  collectCount: count("collectCount"),
  commentCountStr: count("commentCount"),
  redBeanStr: redBean,
  bookCount: int,
  createTime: text,
  updateTime: text,
  ownerName: text,
  /** The books whose covers stand for the list. */
  coverBookIdList: list(text),
}) {}
