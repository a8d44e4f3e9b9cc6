/*
 * Builds portrait scenes from one factory: people takes an age and a list of sexes and returns the
 * scene that draws them. The scene paints the sky, a pale disc and specks, works out a centred row
 * of busts, and has place set them on the bottom edge. The title goes across, above the heads.
 */
import { dot, n, type Pen } from "../pen.ts";
import { bust, type Sex } from "../portrait.ts";
import type { Scene } from "../scene.ts";

/**
 * Upper sky, lower sky and ink, in that order; the upper sky also becomes the halo. The two dark
 * skies at the end carry light ink.
 */
const SKIES = [
  ["#fde8dc", "#f0a58f", "#5b1f1f"],
  ["#dcebf2", "#86aecb", "#17344d"],
  ["#f8efd9", "#e2b96b", "#4f3210"],
  ["#efe3f2", "#b08cc4", "#3b2050"],
  ["#e0efe6", "#83b79c", "#173d2c"],
  ["#1d2a4a", "#6b7fb5", "#ffffff"],
  ["#3a1522", "#b5485c", "#fff1e4"],
] as const;

/**
 * Scales by size / 200, so 200 units of the bust's own drawing become size units on the sheet,
 * with their lower end on the bottom edge. A size of 240 gives a scale of 1.20.
 */
function place(pen: Pen, x: number, size: number, sex: Sex, old: boolean) {
  pen.mark(`<g transform="translate(${n(x)} ${n(pen.h - size)}) scale(${(size / 200).toFixed(2)})">`);
  bust(pen, sex, old);
  pen.mark("</g>");
}

/** One or two people below the title, light falling behind them. */
const people =
  (old: boolean, ...sexes: Sex[]): Scene =>
  (pen) => {
    const { w, h, dice } = pen;
    const [top, low, ink] = dice.one(SKIES);
    pen.fill(pen.fade(top, low)).disc(w / 2, h * 0.62, Math.min(w, h) * 0.5, "#ffffff", 'opacity=".22"');
    pen.path(pen.scatter(24, [0, 0, w, h], dot(1.6)), "#ffffff", 'opacity=".6"');
    const size = Math.min(w * (sexes.length > 1 ? 0.72 : 0.92), h * 0.62);
    const step = size * 0.56;
    // Centres the whole row, even when it is wider than the sheet. For two people on 300 by 400,
    // size is 216 and step about 121, so left is about -20 and both sides overhang equally.
    const left = (w - size - step * (sexes.length - 1)) / 2;
    // The second person is a little smaller and drawn over the first, so the order of the sexes
    // decides who stands on the left and behind.
    for (const [i, sex] of sexes.entries()) place(pen, left + i * step, size * (i ? 0.94 : 1), sex, old);
    return {
      ink,
      halo: top,
      way: "across",
      side: "middle",
      room: 0.34,
      face: old ? "song" : dice.one(["song", "hei"]),
    };
  };

export const lady = people(true, "female");
export const swordsman = people(true, "male");
export const oldCouple = people(true, "male", "female");
export const oldFriends = people(true, "male", "male");
export const girl = people(false, "female");
export const couple = people(false, "male", "female");
export const friends = people(false, "male", "male");
