import { drawBanner } from "../drawing/banner.ts";
import { drawCover } from "../drawing/cover.ts";
import { drawAvatar, drawPendant, drawPortrait } from "../drawing/portrait.ts";
import type { Feature } from "../feature.ts";
import { type Book, bookOf, type Shelf } from "../library/books.ts";
import { isOldTimes, isPureLove } from "../library/fits.ts";
import { roles } from "../library/roles.ts";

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

export const picture = (svg: string) =>
  new Response(svg, { headers: { "content-type": "image/svg+xml", "cache-control": "public, max-age=86400" } });

const coverOf = (bookId: string, stamp = "", prefix?: string) => {
  const book = bookOf(bookId);
  return drawCover(book.title, book.author, looksOf(book), book.id + stamp, prefix);
};

export default {
  // After the size comes "?imageMogr2/format/webp", and "|t/" with a stamp once the cover has changed.
  "GET /:directory/:bucket/c_:bookId/:size": ({ query }) => {
    const stamp = Object.keys(query).find((key) => key.includes("|t/"));
    return picture(coverOf(query.bookId!, stamp?.split("|t/")[1]));
  },
  "GET /pictures/banner/:look/:size": ({ query }) => {
    const { look = "", size = "", title = "", note = "", books = "" } = query;
    const [width = 686, height = 232] = size.split("x").map(Number);
    const covers = books.split(",").map((id, i) => coverOf(id, "", `c${i}_`));
    return picture(drawBanner(look, width, height, { title, note }, covers));
  },
  "GET /pictures/avatar/:name": ({ query }) => picture(drawAvatar(query.name!)),
  "GET /pictures/pendant/:kind": ({ query }) => picture(drawPendant(query.kind!)),
  "GET /pictures/role/:roleId": ({ query }) => {
    const { name, sex, bookId } = roles.find(({ id }) => String(id) === query.roleId) ?? roles[0]!;
    return picture(drawPortrait(name, sex, isOldTimes(bookOf(bookId))));
  },
} satisfies Feature;
