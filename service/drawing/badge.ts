/*
 * Builds plates and medals as SVG strings, each on a new `Pen` with three colours: two for the
 * slanting shades and one for the lettering. Shapes are marked before the words, since later marks
 * lie over earlier ones.
 */
import { Dice } from "../dice.ts";
import { n, Pen } from "./pen.ts";
import { FACES } from "./title.ts";

const centred = (words: string, x: number, y: number, size: number, paint: string, face = FACES.hei) =>
  `<text x="${n(x)}" y="${n(y)}" text-anchor="middle" font-family="${face}" font-size="${n(size)}" font-weight="700" fill="${paint}">${words}</text>`;

/** A small plate with a few characters, to stand beside a name. */
export function drawPlate(words: string, width: number, [from, to, ink]: readonly string[]) {
  // A `width` of 46 makes a sheet of 184 by 72.
  const pen = new Pen(width * 4, 72, new Dice(words));
  pen.box(0, 0, pen.w, 72, pen.slant(from!, to!), 'rx="20"');
  pen.box(3, 3, pen.w - 6, 66, "none", 'rx="17" stroke="#ffffff" stroke-opacity=".45" stroke-width="2"');
  return pen.mark(centred(words, pen.w / 2, 50, 40, ink!)).svg();
}

/** A round medal with one character in it. */
export function drawMedal(character: string, [from, to, ink]: readonly string[]) {
  const pen = new Pen(192, 192, new Dice(character));
  const circle = (radius: number, paint: string, more = "") =>
    pen.mark(`<circle cx="96" cy="96" r="${radius}" fill="${paint}" ${more}/>`);
  // The two discs run their shades in opposite directions, which sets the inner face off from the
  // rim.
  circle(92, pen.slant(to!, from!));
  circle(80, pen.slant(from!, to!));
  circle(72, "none", `stroke="${ink}" stroke-opacity=".35" stroke-width="2" stroke-dasharray="2 7"`);
  return pen.mark(centred(character, 96, 126, 84, ink!, FACES.song)).svg();
}
