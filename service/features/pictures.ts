/*
 * Answers picture requests with SVG made on the spot or, for covers, with a painted WebP where
 * there is one. Each route turns parts of the path and query into arguments for a drawing function
 * and wraps the result with picture, which other features use too. Drawings and painted covers
 * carry the same one-day cache header; the average colour goes out as JSON without it.
 */
import averages from "../covers/averages.json" with { type: "json" };
import { drawBanner } from "../drawing/banner.ts";
import { drawCover, paintedCover } from "../drawing/cover.ts";
import { drawAvatar, drawPendant, drawPortrait } from "../drawing/portrait.ts";
import type { Feature } from "../feature.ts";
import { bookOf } from "../library/books.ts";
import { isOldTimes } from "../library/fits.ts";
import { roles } from "../library/roles.ts";

const averageOf: Record<string, string> = averages;
const KEPT = { "cache-control": "public, max-age=86400" };

export const picture = (svg: string) => new Response(svg, { headers: { "content-type": "image/svg+xml", ...KEPT } });

export default {
  // After the size comes "?imageMogr2/format/webp", and "|t/" with a stamp once the cover has changed;
  // "?imageAve" asks for the cover's average colour instead.
  "GET /:directory/:bucket/c_:bookId/:size": ({ query }) => {
    const book = bookOf(query.bookId!);
    if ("imageAve" in query) return Response.json({ RGB: averageOf[book.id] });
    // The stamp is part of a query key, so the keys are searched for it. A stamped request skips
    // the painted cover and is drawn with the stamp instead.
    const stamp = Object.keys(query).find((key) => key.includes("|t/"));
    const painted = stamp ? undefined : paintedCover(book);
    if (!painted) return picture(drawCover(book, stamp));
    return new Response(painted, { headers: { "content-type": "image/webp", ...KEPT } });
  },
  "GET /pictures/banner/:look/:size": ({ query }) => {
    const { look = "", size = "", title = "", note = "", books = "" } = query;
    // A size of 600x200 gives width 600 and height 200; 600 alone leaves the height at 232.
    const [width = 686, height = 232] = size.split("x").map(Number);
    // The covers are handed over in reverse: for 1,2,3 book 3 comes first, with the prefix c0_.
    // Each cover gets a prefix of its own because they all end up in one banner.
    const covers = books
      .split(",")
      .reverse()
      .map((id, i) => drawCover(bookOf(id), "", `c${i}_`));
    return picture(drawBanner(look, width, height, { title, note }, covers));
  },
  "GET /pictures/avatar/:name": ({ query }) => picture(drawAvatar(query.name!)),
  "GET /pictures/pendant/:kind": ({ query }) => picture(drawPendant(query.kind!)),
  "GET /pictures/role/:roleId": ({ query }) => {
    // An unknown role falls back to the first one instead of a 404.
    const { name, sex, bookId } = roles.find(({ id }) => String(id) === query.roleId) ?? roles[0]!;
    return picture(drawPortrait(name, sex === "side" ? "male" : sex, isOldTimes(bookOf(bookId))));
  },
} satisfies Feature;
