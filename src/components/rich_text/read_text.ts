import { RichTextUtils } from "./rich_text_utils.ts";
import { type Run, readRuns } from "./runs.ts";

/** As many texts as a few lists hold. */
const KEPT = 1000;
const kept = new Map<string, readonly Run[]>();

function read(text: string, isCompact: boolean) {
  const markup = /^\[.*\]$/s.test(text) ? RichTextUtils.decode(text) : text;
  const lines = markup.replaceAll("\r", "");
  return readRuns(
    isCompact
      ? lines
          .replace(/[^\S\n]+/g, " ")
          .replace(/\s*\n\s*/g, "\n")
          .trim()
      : lines,
  );
}

/** The runs of a text of the service, read once however often it is drawn. Compact: without spare blanks and empty lines. */
export function readText(text: string, isCompact = false) {
  const key = `${isCompact}${text}`;
  const runs = kept.get(key) ?? read(text, isCompact);
  if (kept.size >= KEPT) kept.clear();
  kept.set(key, runs);
  return runs;
}

/** The first runs, up to this many characters. */
export function cutRuns(runs: readonly Run[], maxLength: number) {
  let length = 0;
  const isWithin = runs.findIndex((run) => (length += typeof run === "string" ? run.length : 1) >= maxLength);
  const last = runs[isWithin];
  if (typeof last !== "string") return isWithin < 0 ? runs : runs.slice(0, isWithin + 1);
  return [...runs.slice(0, isWithin), last.slice(0, last.length - (length - maxLength))];
}
