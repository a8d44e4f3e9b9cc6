import { startOf } from "#core/format/text.ts";

const MOST = 25;

/** The names of books in one short line: "《长安客》、《青蛇…》等". A single one stands in full. */
export function namesOf(names: readonly string[]) {
  if (names.length === 1) return `《${names[0]}》`;
  let line = "";
  for (const name of names) {
    if (line.length >= MOST) return `${line.slice(1)}等`;
    line += line.length + name.length < MOST ? `、《${name}》` : `、《${startOf(name, MOST - line.length)}...》`;
  }
  return line.slice(1);
}
