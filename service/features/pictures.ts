import { drawBanner } from "../drawing/banner.ts";
import { drawCover } from "../drawing/cover.ts";
import type { Feature } from "../feature.ts";
import { bookOf, type Shelf } from "../library/books.ts";

const LOOKS: Record<Shelf, readonly string[]> = {
  classics: ["threadBound", "threadBound", "threadBound", "mountains", "waves", "window", "fields"],
  ancient_romance: ["blossom", "palace", "window", "lanterns", "moon", "mountains", "silk"],
  modern_romance: ["city", "bubbles", "rain", "fields", "silk", "blossom", "waves"],
  pure_love: ["moon", "bamboo", "rain", "city", "silk", "mountains", "tiles", "forest"],
  fairy: ["immortals", "mountains", "moon", "waves", "immortals", "bamboo"],
  suspense: ["forest", "rain", "moon", "city", "fields"],
  science: ["planet", "arcade", "planet", "city", "silk"],
  history: ["palace", "waves", "mountains", "threadBound", "fields"],
  game: ["arcade", "planet", "tiles", "forest", "city"],
  short: ["fields", "tiles", "bubbles", "rain", "window"],
  literary: ["fields", "tiles", "silk", "waves", "mountains"],
};

const picture = (svg: string) =>
  new Response(svg, { headers: { "content-type": "image/svg+xml", "cache-control": "public, max-age=86400" } });

const coverOf = (bookId: string, stamp = "", prefix?: string) => {
  const { id, name, author, shelf } = bookOf(bookId);
  return drawCover(name, author, LOOKS[shelf], id + stamp, prefix);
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
} satisfies Feature;
