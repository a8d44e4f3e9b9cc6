import { Dice } from "../dice.ts";
import { books } from "../library/books.ts";
import { chapterOf } from "../library/chapters.ts";
import type { Paper } from "../library/decorations.ts";
import { Pen } from "./pen.ts";
import { scenes } from "./scenes.ts";
import { FACES } from "./title.ts";

const [WIDTH, HEIGHT] = [311, 553];
const SIZE = 17;
const MOST = 16;

/** Paragraphs in lines as the app's reader sets them, each indented. No line begins with a mark that ends something. */
function linesOf(text: string) {
  const line = new RegExp(`.{1,${MOST}}[，。！？：；”、…]*`, "gu");
  return text.split("\n").flatMap((paragraph) => `　　${paragraph}`.match(line) ?? []);
}

/** What one reads on: a scene that shines faintly through the paper; a whole page has words on it. */
export function drawPaper({ name, scene, paper, ink, isDark }: Paper, isPage: boolean) {
  const pen = new Pen(WIDTH, HEIGHT, new Dice(`paper ${name}`));
  scenes[scene]!(pen);
  pen.fill(`${paper}${isPage ? (isDark ? "c8" : "e0") : "a0"}`);
  if (!isPage) return pen.svg();
  const { title, text } = chapterOf(books.find(({ shelf }) => shelf === "ancient_romance")!);
  const style = `fill="${ink}" font-family="${FACES.song}"`;
  pen.mark(`<text x="20" y="30" font-size="11" opacity=".6" ${style}>${title}</text>`);
  pen.mark(`<text x="20" y="82" font-size="24" font-weight="700" ${style}>${title}</text>`);
  for (const [i, line] of linesOf(text).slice(0, 14).entries())
    pen.mark(`<text x="20" y="${122 + i * 29}" font-size="${SIZE}" ${style}>${line}</text>`);
  pen.mark(`<text x="20" y="${HEIGHT - 14}" font-size="10" opacity=".6" ${style}>21:30　　　1/12　　　3.2%</text>`);
  return pen.svg();
}
