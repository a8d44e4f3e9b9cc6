import type { Dice } from "../dice.ts";

/** Rounds, so that a picture stays a few hundred bytes. */
export const n = (value: number) => String(Math.round(value * 10) / 10);

type Point = [x: number, y: number];

/** Draws on a sheet of any size: the same scene serves a cover, a banner and an icon. */
export class Pen {
  readonly w: number;
  readonly h: number;
  readonly dice: Dice;
  /** Keeps the names in this picture apart from those of the picture that it is pasted into. */
  readonly prefix: string;
  #marks: string[] = [];
  #shades: string[] = [];

  constructor(width: number, height: number, dice: Dice, prefix = "s") {
    this.w = width;
    this.h = height;
    this.dice = dice;
    this.prefix = prefix;
  }

  /** A paint that runs from the first colour at the top to the last at the bottom ("#rrggbb", or "#rrggbbaa" to fade out). */
  fade(...colours: string[]) {
    return this.#shade("linearGradient", 'x2="0" y2="1"', colours);
  }

  /** The same from the top left to the bottom right. */
  slant(...colours: string[]) {
    return this.#shade("linearGradient", 'x2="1" y2="1"', colours);
  }

  /** The same from the middle outwards. */
  glow(...colours: string[]) {
    return this.#shade("radialGradient", "", colours);
  }

  #shade(kind: string, direction: string, colours: string[]) {
    const stops = colours.map((colour, i) => `<stop offset="${n(i / (colours.length - 1))}" stop-color="${colour}"/>`);
    const id = `${this.prefix}${this.#shades.length}`;
    this.#shades.push(`<${kind} id="${id}" ${direction}>${stops.join("")}</${kind}>`);
    return `url(#${id})`;
  }

  mark(svg: string) {
    this.#marks.push(svg);
    return this;
  }

  fill(paint: string) {
    return this.box(0, 0, this.w, this.h, paint);
  }

  box(x: number, y: number, width: number, height: number, paint: string, more = "") {
    return this.mark(
      `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" fill="${paint}" ${more}/>`,
    );
  }

  disc(x: number, y: number, radius: number, paint: string, more = "") {
    return this.mark(`<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="${paint}" ${more}/>`);
  }

  ring(x: number, y: number, radius: number, paint: string, width = 1, more = "") {
    return this.disc(x, y, radius, "none", `stroke="${paint}" stroke-width="${n(width)}" ${more}`);
  }

  path(d: string, paint: string, more = "") {
    return this.mark(`<path d="${d}" fill="${paint}" ${more}/>`);
  }

  line(d: string, paint: string, width = 1, more = "") {
    return this.path(d, "none", `stroke="${paint}" stroke-width="${n(width)}" stroke-linecap="round" ${more}`);
  }

  /** Many equal small things in one path: `shape` gives the path of one at a random place inside the box. */
  scatter(
    count: number,
    [x, y, width, height]: [number, number, number, number],
    shape: (x: number, y: number) => string,
  ) {
    const { dice } = this;
    return Array.from({ length: count }, () => shape(dice.between(x, x + width), dice.between(y, y + height))).join("");
  }

  /** The land below a soft line through heights around `top`; `rough` from 0 (plain) to 1 (peaks). */
  land(top: number, rise: number, steps: number, paint: string, rough = 0.5) {
    const { dice, w, h } = this;
    const points = Array.from({ length: steps + 3 }, (_, i): Point => {
      const high = (i + dice.whole(0, 1)) % 2;
      return [
        ((i - 1) * w) / steps + dice.between(-0.2, 0.2) * (w / steps),
        top - rise * (high ? dice.between(0.4, 1) : dice.between(-0.3, 0.2)),
      ];
    });
    let d = `M${n(points[0]![0])} ${n(h)}V${n(points[0]![1])}`;
    for (let i = 1; i < points.length; i++) {
      const [[x0, y0], [x1, y1]] = [points[i - 1]!, points[i]!];
      const bend = (x1 - x0) * (0.5 - 0.28 * rough);
      d += `C${n(x0 + bend)} ${n(y0 + (y1 - y0) * 0.12 * rough)} ${n(x1 - bend)} ${n(y1 - (y1 - y0) * 0.12 * rough)} ${n(x1)} ${n(y1)}`;
    }
    return this.path(`${d}V${n(h)}Z`, paint);
  }

  svg() {
    const { w, h } = this;
    const defs = this.#shades.length ? `<defs>${this.#shades.join("")}</defs>` : "";
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}" preserveAspectRatio="none">${defs}${this.#marks.join("")}</svg>`;
  }
}

/** Paths of small things around a place, for `scatter`. */
export const dot = (radius: number) => (x: number, y: number) =>
  `M${n(x - radius)} ${n(y)}a${n(radius)} ${n(radius)} 0 1 0 ${n(radius * 2)} 0a${n(radius)} ${n(radius)} 0 1 0 ${n(-radius * 2)} 0`;
