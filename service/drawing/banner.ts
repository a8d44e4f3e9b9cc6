/*
 * Joins a scene, tilted covers and two lines of text into one SVG. The scene is drawn first, so
 * that it lies behind, and it hands back the colours and typeface for the words. The covers
 * follow, and the words come last, over everything.
 */
import { Dice } from "../dice.ts";
import { n, Pen } from "./pen.ts";
import { scenes } from "./scenes.ts";
import { FACES } from "./title.ts";

interface Words {
  title: string;
  note: string;
}

/** An advertisement: words at the left and the covers of some books, low enough for a page's header to lie above them. */
export function drawBanner(look: string, width: number, height: number, { title, note }: Words, covers: string[]) {
  const pen = new Pen(width, height, new Dice(look + title));
  const { ink, halo, face = "song", label } = scenes[look]!(pen);
  // The title takes a fifth of the height unless its characters, counted as square, would pass 56%
  // of the width: two characters on 686 by 232 get min(46.4, 192.1) = 46.4.
  const size = Math.min(height * 0.2, (width * 0.56) / title.length);
  const isStrip = width > height * 2.5; // pages crop its top and bottom
  const [x, y] = [width * 0.055, height * (isStrip ? 0.57 : 0.68)];
  const [paint, rim] = label ? [label, ink] : [ink, halo];
  const style = `fill="${paint}" stroke="${rim}" stroke-linejoin="round" paint-order="stroke" font-family="${FACES[face]}"`;
  const text = (words: string, top: number, height: number, more = "") =>
    pen.mark(
      `<text x="${n(x)}" y="${n(top)}" font-size="${n(height)}" stroke-width="${n(height * 0.16)}" ${style} ${more}>${words}</text>`,
    );
  const tall = Math.min(height * (isStrip ? 0.72 : 0.5), width * 0.27);
  const middle = height * (isStrip ? 0.53 : 0.7);
  covers.forEach((cover, i) => {
    // Further covers step to the left and a little down, each over the one before.
    const [left, top] = [width * 0.95 - tall * (0.75 + i * 0.52), middle - tall / 2 + i * tall * 0.07];
    pen.mark(`<g transform="translate(${n(left)} ${n(top)}) rotate(${5 - i * 7} ${n(tall * 0.375)} ${n(tall / 2)})">`);
    pen.box(2, 4, tall * 0.75, tall, "#000000", 'opacity=".28"');
    // Only the first match is replaced, which is the cover's own outer size; its viewBox stays, so
    // the drawing is scaled.
    pen.mark(cover.replace(/width="\d+" height="\d+"/, `width="${n(tall * 0.75)}" height="${n(tall)}"`)).mark("</g>");
  });
  text(title, y, size, 'font-weight="700"');
  text(note, y + size * 0.85, Math.min(size * 0.5, (width * 0.56) / note.length));
  return pen.svg();
}
