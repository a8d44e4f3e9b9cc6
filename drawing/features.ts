/*
 * Holds the eyes, mouths and extras of the faces as ready pieces of SVG, looked up by the words
 * that describe a face. All share one coordinate system, 48 wide, with the face's middle at x =
 * 24, so pieces from different tables fit together without being moved. Within a piece, what is
 * added later is painted over what came before. The three tables are separate, so one word may
 * mean a different thing in each: "kiss" is both a mouth and an extra.
 */
import { BLUE, dot, drop, heart, INK, line, placed, RED, shape, WHITE } from "./pen.ts";

type Pictures = Record<string, string>;

/** Left and right alike: the left one's drawing, and its mirror image. */
export const both = (part: string) => `${part}<g transform="matrix(-1 0 0 1 48 0)">${part}</g>`;

/**
 * Most are drawn for the left eye, around x = 15, and mirrored, which takes x to 48 - x and so
 * puts the right eye around 33. A wink differs from side to side, so both of its eyes are drawn
 * out. For "aside" only the whites and the lids are mirrored: the pupils stand at 18.5 and 36.5,
 * each 3.5 to the right of its white. Mirrored, the second would land at 29.5 and the face would
 * squint. Where an eye has a white, it comes before the pupil, which it would hide otherwise.
 */
export const eyes: Pictures = {
  dots: both(dot(15, 25, 3)),
  tall: both(dot(15, 23.5, 3.2, INK, 4.6)),
  happy: both(line("M10.5 26.5C12 21.5 18 21.5 19.5 26.5")),
  closed: both(line("M10.5 24C12 28.5 18 28.5 19.5 24")),
  lines: both(line("M10.5 25H19.5")),
  squeezed: both(line("M11 20.5 18.5 25 11 29.5")),
  wide: both(dot(15, 24, 6.5, WHITE) + dot(15, 24, 2.6)),
  crossed: both(line("M11 20.5 19 28.5M19 20.5 11 28.5")),
  hearts: both(placed(heart(), 15, 23, 0.78)),
  wink: dot(15, 24.5, 3.2) + line("M28.5 26C30.5 22.5 35.5 22.5 37.5 26"),
  aside: both(dot(15, 25.5, 6, WHITE)) + dot(18.5, 26.5, 2.9) + dot(36.5, 26.5, 2.9) + both(line("M8.5 21.5H21.5")),
  weary: both(line("M10 27.5C13.5 27 17 25 19 21.5")),
  angry: both(dot(15.5, 27, 3) + line("M9.5 19.5 19.5 23.5", INK, 3.8)),
  worried: both(dot(15, 26, 3) + line("M9.5 21 17 17.5", INK, 3)),
  raised: both(dot(15, 26, 3) + line("M10.5 18.5C12.5 16 16.5 16 18.5 18", INK, 3)),
};
/**
 * A mouth is drawn whole, around x = 24, because some are lopsided: "askew" slants and "smirk"
 * rises on one side. "none" has to be here as an empty text, since drawFace inserts the mouth
 * without a fallback. Order counts here too: in "open" the pink tongue comes after the dark mouth,
 * and in "grid" the lines between the teeth come after the white. The third argument of shape
 * carries further SVG attributes, which begin with a space to stand apart from those before.
 */
export const mouths: Pictures = {
  none: "",
  smile: line("M16 33C19 38.5 29 38.5 32 33"),
  little: line("M19.5 34C21.5 37 26.5 37 28.5 34"),
  frown: line("M16.5 38C19 33 29 33 31.5 38"),
  flat: line("M17 36H31"),
  askew: line("M17 37.5 31 33.5"),
  smirk: line("M17.5 35.5C22 38 29 36.5 32 31.5"),
  open:
    shape("M14 31H34C34 38 30 42 24 42S14 38 14 31Z", INK) +
    shape("M18 39.5C20 36.5 28 36.5 30 39.5 28 41.5 20 41.5 18 39.5Z", "#FF6B8F"),
  teeth: shape("M13 31H35C35 38 31 41.5 24 41.5S13 38 13 31Z", WHITE, ` stroke="${INK}" stroke-width="2.8"`),
  grid:
    shape("M15 31.5H33A4 4 0 0 1 33 40.5H15A4 4 0 0 1 15 31.5Z", WHITE, ` stroke="${INK}" stroke-width="2.6"`) +
    line("M13 36H35M20 32V40M28 32V40", INK, 2),
  o: dot(24, 36.5, 4.2, INK, 5),
  big: dot(24, 36.5, 6.5, INK, 6),
  sad: shape("M15 41.5C15 34.5 19 32 24 32S33 34.5 33 41.5C29 39.5 19 39.5 15 41.5Z", INK),
  wavy: line("M13.5 37C16 32.5 18 32.5 20.5 36S25.5 39.5 27.5 36 32 32.5 34.5 36"),
  kiss: line("M22 31.5C27.5 31.5 27.5 35.5 23.5 35.5 27.5 35.5 27.5 39.5 22 39.5", RED, 3.6),
  tongue: shape("M19 35H31V39.5A6 6 0 0 1 19 39.5Z", RED) + line("M15 34.5H33"),
};
/** What belongs to a face, such as tears. */
export const extras: Pictures = {
  cheeks: both(dot(9.5, 32.5, 4, "#FF5A85")),
  sweat: placed(drop(), 40, 9, 1.15),
  tear: placed(drop(), 34, 29, 1.1),
  tears: placed(drop(), 6, 24, 1.15, 30) + placed(drop(), 42, 24, 1.15, -30),
  streams: both(shape("M10.5 26H19.5V43C16 43.5 13 41.5 10.5 40Z", BLUE)),
  kiss: placed(heart(), 38, 35, 0.85),
  twoHearts: placed(heart(), 39.5, 11, 0.75, 12) + placed(heart(), 8.5, 11, 0.75, -12),
  gloom: shape(
    "M8.5 15C12 9.5 17 6.5 24 6.5S36 9.5 39.5 15C41 17.5 42 19 43 21 31 17 17 17 5 21 6 19 7 17.5 8.5 15Z",
    "#6C8DE0",
  ),
  rays: line("M12 11.5V17M18 9.5V16M24 9V15.5M30 9.5V16M36 11.5V17", "#6C7DC0", 2.4),
  halo: `<ellipse cx="24" cy="5" rx="13" ry="3.6" fill="none" stroke="#F5B93C" stroke-width="3"/>`,
  glow: both(line("M3 16.5 7.5 18M6 8 10 11.5M13.5 2.5 15 6", "#F5B93C", 3)),
  horns: both(shape("M8 17C3.5 12.5 3 6 5 1.5 8 6.5 13 8 17 9Z", "#7A3FB0")),
  band: shape("M7 17.5C16 13 32 13 41 17.5L42.5 22C32 17 16 17 5.5 22Z", RED) + dot(24, 16.3, 2.6, WHITE),
  fist: placed(
    dot(0, 0, 7.5, "#FFE3EB") + line("M-7 0A7 7 0 1 1 7 0A7 7 0 0 1-7 0M-3.5-2V3M1-2.5V2.5", INK, 2.2),
    39,
    38,
  ),
  mask:
    shape("M11 29.5C19 27 29 27 37 29.5V37C34 44 14 44 11 37Z", WHITE, ' stroke="#7FB9D8" stroke-width="2"') +
    line("M11 31 4.5 27M37 31 43.5 27M17 34.5H31", "#7FB9D8", 2),
  glasses:
    shape("M5 20H43L41.5 27C40.5 32 29 32 27.5 27L26 23.5H22L20.5 27C19 32 7.5 32 6.5 27Z", "#2B2230") +
    line("M10.5 23.5 13.5 26.5M30.5 23.5 33.5 26.5", WHITE, 2),
  steam: both(dot(9, 40, 4.6, WHITE) + dot(4.8, 43, 4, WHITE) + line("M12.5 36.5 6.5 39.5", "#B9C6D6", 2.2)),
  thermometer: line("M27 36 41 26", WHITE, 5.6) + line("M27 36 41 26", INK, 1.4) + dot(40, 26.7, 3.3, RED),
  zzz: line("M33 4H44L33 15H44", "#5B7BE0", 3.6) + line("M25 12H31L25 18H31", "#5B7BE0", 2.6),
  note: line("M37.5 41V29.5L44 27.5", INK, 2.8) + dot(35, 41, 3.2),
  question:
    line("M36 8C36 2.5 45 2.5 45 8 45 11.5 40.5 11.5 40.5 15.5", "#5B7BE0", 3.6) + dot(40.5, 21, 2.2, "#5B7BE0"),
  scribble: line("M11 9C13 2 18 12 21 5S27 12 30 5 35 10 38 4.5", INK, 3),
  palms: both(
    shape(
      "M2 31C2 27 8 26 9.5 30L13 41C14 45 10 47.5 7 45.5 3.5 43 2 37 2 31Z",
      "#FFE3EB",
      ` stroke="${INK}" stroke-width="2"`,
    ),
  ),
  prayer:
    shape(
      "M24 29.5C27 32 29.5 36 29.5 41L30 47H18L18.5 41C18.5 36 21 32 24 29.5Z",
      "#FFE3EB",
      ` stroke="${INK}" stroke-width="2.2"`,
    ) + line("M24 31V46", INK, 2),
  blush: both(dot(10, 32, 4.6, RED)),
  flower: placed(
    [0, 72, 144, 216, 288].map((turn) => placed(dot(0, -3.6, 2.8, WHITE), 0, 0, 1, turn)).join("") +
      dot(0, 0, 2.2, "#F5B93C"),
    38.5,
    13,
    1.2,
  ),
};
