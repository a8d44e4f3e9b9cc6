import { int, map, model, real, text } from "#core/model/decode.ts";
import { Emoji } from "./emoji.ts";
import { Img } from "./img.ts";
import { NamedBook } from "./named_book.ts";
import { readRuns } from "./runs.ts";

const TEXT = 1;
const IMAGE = 2;
const BOOK = 4;

class ServerRun extends model({ type: int, context: text.or(""), extend: map.or({}) }) {}
class ImageExtend extends model({ width: real, height: real, alt: text.or("") }) {}
class BookExtend extends model({ cbid: text.or("") }) {}

/** A text, read: what it shows, what counts for its length, and the emoji, pictures and books in it. */
class RichTextObject {
  content = "";
  /** An emoji or a picture is one blank here. */
  lengthText = "";
  readonly emojis: Emoji[] = [];
  readonly imgs: Img[] = [];
  readonly books: NamedBook[] = [];

  hasBook(bookId: string) {
    return this.books.some((book) => book.bookId === bookId);
  }

  get firstDuplicateBook() {
    return this.books.find(({ bookId }, i) => this.books.findIndex((book) => book.bookId === bookId) < i);
  }

  toString() {
    return this.content;
  }
}

function sizeOf({ context, extend }: ServerRun) {
  const { width, height, alt } = ImageExtend.fromJson(extend);
  if (width !== undefined && height !== undefined) return { width: Math.trunc(width), height: Math.trunc(height), alt };
  const [, ...sides] = /_(\d+)x(\d+)/.exec(context) ?? [];
  const [fromUrl, alsoFromUrl] = sides.map((side) => int.required.read(Number(side), {}));
  return { width: fromUrl, height: alsoFromUrl, alt };
}

function toMarkup(run: ServerRun) {
  const { type, context } = run;
  if (type === TEXT) return context;
  if (type === IMAGE) {
    const { width, height, alt } = sizeOf(run);
    return context && width !== undefined && height !== undefined ? `${new Img(context, width, height, alt)}` : "";
  }
  if (type !== BOOK) return "";
  const { cbid } = BookExtend.fromJson(run.extend);
  return cbid && context ? `${new NamedBook(cbid, context)}` : "";
}

/**
 * Readers' texts have two forms: the markup, which is edited, and a JSON list of runs, which the service keeps.
 * Whoever sends a text encodes it; whoever shows one leaves it to `ExtendedRichText`.
 */
export const RichTextUtils = {
  build(markup = "") {
    const result = new RichTextObject();
    for (const run of readRuns(markup)) {
      if (run instanceof Emoji) result.emojis.push(run);
      else if (run instanceof Img) result.imgs.push(run);
      else if (run instanceof NamedBook) result.books.push(run);
      const shown = run instanceof NamedBook ? run.title : `${run}`;
      const isPicture = run instanceof Emoji || run instanceof Img;
      result.content += run instanceof Emoji ? run.unicode : run instanceof Img ? `[${run.alt}]` : shown;
      result.lengthText += isPicture ? " " : shown;
    }
    return result;
  },

  /** The service's form; empty when nothing is left to send. */
  encode(markup: string) {
    const runs: { type: number; context: string; extend: object }[] = [];
    for (const run of readRuns(markup)) {
      const last = runs.at(-1);
      if (run instanceof Img) {
        const { url, width, height, alt } = run;
        runs.push({ type: IMAGE, context: url, extend: { width, height, alt } });
      } else if (run instanceof NamedBook)
        runs.push({ type: BOOK, context: run.bookName, extend: { cbid: run.bookId } });
      else if (last?.type === TEXT) last.context += run;
      else runs.push({ type: TEXT, context: `${run}`, extend: {} });
    }
    return runs.length ? JSON.stringify(runs) : "";
  },

  /** The markup of what the service keeps. A text in any other form comes back as it is. */
  decode(serverText: string) {
    try {
      return ServerRun.multipleDecode(JSON.parse(serverText)).map(toMarkup).join("");
    } catch {
      return serverText; // plain words, from before there were runs
    }
  },
};
