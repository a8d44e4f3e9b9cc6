import { Dice } from "../dice.ts";
import type { Book, Shelf } from "./books.ts";
import text from "./chapters.txt?raw";
import { isOldTimes, isPureLove } from "./fits.ts";

const MOODS: Partial<Record<Shelf, string>> = {
  fairy: "immortal",
  suspense: "dark",
  science: "future",
  game: "future",
};
const NAMES = "沈昭 林霁 许知遥 江晚 陆青 宋予安 温迟 谢朝 叶棠 周砚 苏眠 顾禾".split(" ");

// A mood has a heading and three heaps of paragraphs: how a chapter begins, what happens, how it ends.
const moods = new Map(
  text
    .split("# ")
    .slice(1)
    .map((mood) => {
      const [heading = "", ...paragraphs] = mood.trim().split("\n");
      const [key = "", ...title] = heading.split(" ");
      return [
        key,
        {
          title: title.join(" "),
          heaps: paragraphs
            .join("\n")
            .split("\n-\n")
            .map((heap) => heap.split("\n")),
        },
      ];
    }),
);

/** The first chapter of a book in three scenes: made up, but always the same; the classics have a word about them instead. */
export function firstChapter(book: Book) {
  const { name, author, blurb, shelf } = book;
  if (shelf === "classics") return { title: "导读", text: `《${name}》，${author}著。\n${blurb}` };
  const { title, heaps } = moods.get(MOODS[shelf] ?? (isOldTimes(book) ? "old" : "modern"))!;
  const dice = new Dice(`${name} chapter`);
  const hero = dice.one(NAMES);
  const [begins = [], happens = [], ends = []] = heaps.map((heap) => dice.some(heap));
  const scenes = begins.map((begin, i) => [begin, happens[i], ends[i]].join("\n"));
  const text = scenes.join("\n＊\n").replaceAll("$", hero);
  return { title, text: isPureLove(book) ? text.replaceAll("她", "他").replaceAll("姑娘", "公子") : text };
}
