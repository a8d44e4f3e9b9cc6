import { Emoji, legacyEmojis } from "./emoji.ts";
import { Img } from "./img.ts";
import { NamedBook } from "./named_book.ts";

/** What a text is made of. */
export type Run = string | Emoji | Img | NamedBook;

/** A tag that never ends takes all that follows, so that nobody looks for its end again. */
const ELEMENT = /\[(emoji|img|book)=([^\]]*)(\]?)/g;
const legacy = [...legacyEmojis.keys()].map((text) => text.replace(/[[\]]/g, "\\$&"));
// Elements are matched too, to leave the names in them as they are.
const ELEMENT_OR_LEGACY = new RegExp([ELEMENT.source, ...legacy].join("|"), "g");

const withoutLegacy = (markup: string) =>
  markup.replace(ELEMENT_OR_LEGACY, (found) => `${legacyEmojis.get(found) ?? found}`);

function readElement(element: string, kind: string, content: string) {
  if (kind === "img") return Img.read(content);
  return kind === "book" ? NamedBook.read(content) : Emoji.getEmoji(element);
}

/**
 * Takes a text in its markup apart. What is written like an element and is none is left out. While the text is being
 * edited, the older ways to write emoji stay as they are.
 */
export function readRuns(markup: string, { isEditing = false } = {}) {
  const source = isEditing ? markup : withoutLegacy(markup);
  const runs: Run[] = [];
  let text = "";
  let end = 0;
  for (const { 0: element, 1: kind, 2: content, 3: isClosed, index } of source.matchAll(ELEMENT)) {
    if (!isClosed) break; // plain words
    text += source.slice(end, index);
    end = index + element.length;
    const run = readElement(element, kind!, content!);
    if (!run) continue;
    if (text) runs.push(text);
    runs.push(run);
    text = "";
  }
  text += source.slice(end);
  if (text) runs.push(text);
  return runs;
}
