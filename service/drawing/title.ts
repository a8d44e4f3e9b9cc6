/*
 * Sets a title and its author as SVG text on a pen's sheet. The title is first cut into lines,
 * then the largest letter size that fits is worked out from the longest line and the number of
 * lines, and at last each character gets its own place. Title and author share the same outlined
 * style, with other colours for the author when the title has a label.
 */
import { n, type Pen } from "./pen.ts";
import type { Lettering } from "./scene.ts";

// "SC" first: other regions draw some of the characters in another way.
export const FACES = {
  song: "'Noto Serif CJK SC','Source Han Serif SC','Songti SC',STSong,SimSun,serif",
  hei: "'Noto Sans CJK SC','Source Han Sans SC','PingFang SC','Microsoft YaHei',sans-serif",
};

const words = new Intl.Segmenter("zh", { granularity: "word" });

/** The title in lines of at most `most` characters, cut at its marks, else between words and about equally long. */
export function cut(title: string, most: number): string[] {
  // The marks themselves vanish, and each part is cut on its own. If fewer than two parts remain,
  // the title goes on whole, marks included.
  const parts = title.split(/[/，·]/).filter(Boolean);
  if (parts.length > 1) return parts.flatMap((part) => cut(part, most));
  const count = Math.ceil(title.length / most);
  if (count < 2) return [title];
  const ends = [...words.segment(title)].map(({ index, segment }) => index + segment.length);
  const ideal = title.length / count;
  // A cut fits if this line holds it and the rest still fits the remaining lines. With 7
  // characters and at most 4, only 3 and 4 qualify; both are 0.5 from the ideal 3.5, and the
  // stable sort keeps the earlier.
  const fits = ends.filter((end) => end <= most && title.length - end <= most * (count - 1));
  // Without a fitting word end the cut goes through a word, at the ideal rounded up.
  const end = fits.sort((a, b) => Math.abs(a - ideal) - Math.abs(b - ideal))[0] ?? Math.ceil(ideal);
  return [title.slice(0, end), ...cut(title.slice(end), most)];
}

/**
 * The stroke is painted below the fill, so the halo widens the character without eating into it.
 */
const rim = ({ ink, halo, face = "song" }: Lettering, size: number, width = 0.13) =>
  `fill="${ink}" stroke="${halo}" stroke-width="${n(size * width)}" stroke-linejoin="round" paint-order="stroke" font-family="${FACES[face]}" font-weight="700" font-size="${n(size)}"`;

/** One text with a place for each of its characters. */
const letters = (text: string, places: [number, number][], more: string) =>
  `<text text-anchor="middle" x="${places.map(([x]) => n(x)).join(" ")}" y="${places.map(([, y]) => n(y)).join(" ")}" ${more}>${text}</text>`;

/** Sets a title as large as the sheet allows, in columns from the right or in centred lines, with the author at the foot. */
export function entitle(pen: Pen, title: string, author: string, lettering: Lettering) {
  const { w, h } = pen;
  const { way, side, label, ink, halo, room = 0.5 } = lettering;
  const down = way === "down";
  // A title of four characters stands two by two when it runs across.
  const lines = cut(title, down ? 5 : title.length === 4 ? 2 : title.length < 9 ? 4 : 5);
  const longest = Math.max(...lines.map((line) => line.length));
  const [along, beside] = down ? [h * 0.76, w * 0.84] : [w * 0.88, h * room];
  // The tightest of three limits wins. A column of 4 on a sheet of 300 by 400 gets 304 / 4 / 1.06,
  // about 71.7, below both 102 and 217. A label takes 78% of that, to leave room for its padding.
  const size = Math.min(w * 0.34, along / longest / 1.06, beside / lines.length / 1.16) * (label ? 0.78 : 1);
  const [length, breadth] = [longest * size * 1.06, lines.length * size * 1.16];
  const [width, height] = down ? [breadth, length] : [length, breadth];
  const left = { left: w * 0.12, middle: (w - width) / 2, right: w * 0.93 - width }[side];
  const top = label ? (down ? h * 0.1 : (h - height) / 2) : h * 0.065;
  if (label) {
    const pad = size * 0.28;
    pen.box(left - pad, top - pad, width + pad * 2, height + pad * 2, label);
    pen.box(
      left - pad + 3,
      top - pad + 3,
      width + pad * 2 - 6,
      height + pad * 2 - 6,
      "none",
      `stroke="${ink}" stroke-width=".8"`,
    );
  }
  lines.forEach((line, row) => {
    const places = [...line].map((_, i): [number, number] => {
      const [step, rank] = [(i + 0.5) * size * 1.06, (row + 0.5) * size * 1.16];
      const indent = down ? 0 : (length - line.length * size * 1.06) / 2;
      // Columns count from the right edge. The added 0.37 lowers the baseline so that the
      // character sits about centred on its place.
      return down ? [left + width - rank, top + step + size * 0.37] : [left + indent + step, top + rank + size * 0.37];
    });
    pen.mark(letters(line, places, rim(lettering, size)));
  });
  // The author stands outside the label, so the label's colour becomes the ink and the ink becomes
  // the halo.
  const foot = label ? { ink: label, halo: ink } : { ink, halo };
  const small = rim({ ...lettering, ...foot }, w * 0.068, 0.28);
  pen.mark(`<text text-anchor="middle" x="${n(w / 2)}" y="${n(h * 0.96)}" ${small}>${author}</text>`);
}
