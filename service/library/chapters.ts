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

const ORDINALS = "一二三四五六七八九十";
const HEADINGS = "归人 旧信 灯下 不速之客 雨停之前 另一扇门 回声 远行 约定 天亮".split(" ");

/** A chapter of a book in three scenes: made up, but always the same; the classics have a word about them instead. */
export function chapterOf(book: Book, number = 1) {
  const { name, author, blurb, shelf } = book;
  if (shelf === "classics") return { title: "导读", text: `《${name}》，${author}著。\n${blurb}` };
  const mood = moods.get(MOODS[shelf] ?? (isOldTimes(book) ? "old" : "modern"))!;
  const hero = new Dice(`${name} chapter`).one(NAMES);
  const dice = new Dice(`${name} chapter${number > 1 ? ` ${number}` : ""}`);
  dice.one(NAMES);
  const title =
    number > 1 ? `第${ORDINALS[number - 1] ?? number}章 ${new Dice(name).some(HEADINGS)[number % 10]}` : mood.title;
  const [begins = [], happens = [], ends = []] = mood.heaps.map((heap) => dice.some(heap));
  const scenes = begins.map((begin, i) => [begin, happens[i], ends[i]].join("\n"));
  const text = scenes.join("\n＊\n").replaceAll("$", hero);
  return { title, text: isPureLove(book) ? text.replaceAll("她", "他").replaceAll("姑娘", "公子") : text };
}
