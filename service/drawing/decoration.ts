/*
 * Composes comment backgrounds and avatar frames from small SVG pieces. Petals, leaves, stars and
 * lanterns are drawn around the origin, and `placed` moves, scales and turns them. Two tables join
 * such pieces under a name, once, when the module loads; `drawBackground` and `drawFrame` then
 * only look up the finished string and wrap it in a sheet of 120 by 80 or 200 by 200. Later pieces
 * in a string cover earlier ones.
 */
import { BLUE, dot, draw, heart, INK, LEAF, line, placed, RED, shape, WHITE } from "../../drawing/pen.ts";
import { things } from "../../drawing/things.ts";

/**
 * The petal's foot is at the origin and its tip at 0, -11, so a turn swings it about its foot.
 */
const petal = (fill: string) => shape("M0 0C-4-3-4-9 0-11 4-9 4-3 0 0Z", fill);
/**
 * Five petals stand a fifth of a turn apart; the yellow middle is added last to hide where their
 * feet meet.
 */
const flower = (fill: string, x: number, y: number, size = 1) =>
  placed(
    [0, 72, 144, 216, 288].map((turn) => placed(petal(fill), 0, 0, 1, turn)).join("") + dot(0, 0, 2.6, "#F5B93C"),
    x,
    y,
    size,
  );
/**
 * The foot of the leaf is the origin: it grows up from `x`, `y`, and `turn` leans it about that
 * point.
 */
const leaf = (x: number, y: number, turn: number, size = 1) =>
  placed(shape("M0 0C-6-5-6-13 0-19 6-13 6-5 0 0Z", LEAF) + line("M0-2V-14", "#CFEBD9", 1), x, y, size, turn);
const star = (x: number, y: number, size = 1, fill = "#F5B93C") =>
  placed(shape("M0-8 2.2-2.2 8 0 2.2 2.2 0 8-2.2 2.2-8 0-2.2-2.2Z", fill), x, y, size);
const paw = (x: number, y: number, turn: number, fill: string) =>
  placed(
    dot(0, 4, 7, fill, 6) +
      dot(-8, -3, 2.8, fill, 3.6) +
      dot(-3, -7, 2.8, fill, 3.6) +
      dot(3, -7, 2.8, fill, 3.6) +
      dot(8, -3, 2.8, fill, 3.6),
    x,
    y,
    1,
    turn,
  );
/**
 * A band from the curve at `y` down to 78. Waves must therefore be joined from the highest to the
 * lowest: 42, 54 and 66 leave a strip of each in view, while the opposite order would bury the
 * lower ones.
 */
const wave = (y: number, fill: string) =>
  shape(`M4 ${y}C16 ${y - 10} 26 ${y - 10} 36 ${y}S56 ${y + 10} 68 ${y} 92 ${y - 10} 116 ${y}V78H4Z`, fill);
/** One of the emoji, as a part of a larger picture. */
const emoji = (name: string, x: number, y: number, size: number) =>
  things[name]!.replace("<svg ", `<svg x="${x}" y="${y}" width="${size}" height="${size}" `);

/**
 * It hangs around its own origin, so a frame can ask for it at 0, 0 and let `placed` shift and
 * scale it.
 */
const lantern = (x: number, y: number) =>
  placed(
    line("M0-18V-12M0 12V22", "#D9A441", 2) +
      dot(0, 0, 13, RED, 12) +
      line("M-5-11C-8-4-8 4-5 11M5-11C8-4 8 4 5 11", "#FF8A7A", 1.6) +
      line("M-6-12H6M-6 12H6", "#D9A441", 3.4),
    x,
    y,
  );
/**
 * A book is 11 high, so a step of 11 in `y` stacks two without a gap, as 58 and 47 do in 灯下夜读. The
 * pale block at the right shows the pages.
 */
const book = (x: number, y: number, width: number, fill: string) =>
  shape(`M${x} ${y}H${x + width}V${y + 11}H${x}Z`, fill) +
  shape(`M${x + width - 9} ${y + 2}H${x + width}V${y + 9}H${x + width - 9}Z`, "#FFF8EC");
/**
 * A fixed pattern that only looks random: the strokes stand 12 apart, while their upper ends go by
 * 17 modulo 26, which gives 8, 25 and 16 for the first three.
 */
const rain = Array.from({ length: 9 }, (_, i) => `M${14 + i * 12} ${8 + ((i * 17) % 26)}l-3 9`).join("");

/** Comment backgrounds by their names, 120 by 80. They lie over the corner of a comment, so nothing is behind them. */
const backgrounds: Record<string, string> = {
  柚花初开:
    leaf(62, 66, -62, 1.6) +
    leaf(70, 68, 48, 1.5) +
    flower("#FFC4D6", 52, 40, 2.1) +
    flower("#FFD9E3", 88, 34, 1.6) +
    flower("#FFC4D6", 82, 62, 1.1),
  灯下夜读:
    shape("M62 8H96L106 34H52Z", "#F5B93C") +
    line("M79 34V66M64 68H94", INK, 4) +
    shape("M52 34H106L118 70H40Z", "#F5B93C", ' opacity=".25"') +
    book(14, 58, 40, "#4A7FB5") +
    book(18, 47, 34, RED),
  猫爪印: paw(34, 52, -20, "#F5B36B") + paw(62, 30, 8, "#F5B36B") + paw(94, 44, 24, "#F5B36B"),
  星河万里:
    shape("M8 62C30 40 66 54 112 14 100 54 60 72 8 62Z", "#8FA6EE", ' opacity=".5"') +
    star(30, 30, 1.4) +
    star(64, 44, 1.9, "#FFD66B") +
    star(96, 24, 1.2) +
    star(84, 62, 0.8, "#B9C8FF") +
    star(48, 14, 0.7, "#B9C8FF"),
  书堆成山:
    book(26, 60, 74, "#4A7FB5") +
    book(34, 48, 60, RED) +
    book(30, 36, 56, LEAF) +
    book(42, 24, 44, "#F5B93C") +
    emoji("75", 52, 0, 24),
  海浪声声: wave(42, "#BFE3FA") + wave(54, BLUE) + wave(66, "#2B7DE0") + dot(92, 18, 9, "#FFC93C"),
  樱雨:
    shape("M4 14C34 22 70 12 116 22", "none", ` stroke="#8A5A44" stroke-width="4"`) +
    [
      [24, 20],
      [52, 18],
      [82, 18],
      [106, 24],
    ]
      .map(([x, y]) => flower("#FFB3CB", x!, y!, 1.2))
      .join("") +
    placed(petal("#FFB3CB"), 40, 56, 0.9, 50) +
    placed(petal("#FFB3CB"), 74, 66, 0.9, -30) +
    placed(petal("#FFB3CB"), 96, 50, 0.9, 80),
  雨夜归人:
    line(rain, BLUE, 2.4) +
    shape("M28 44C28 18 92 18 92 44 84 38 76 38 70 44 64 38 56 38 50 44 44 38 36 38 28 44Z", RED) +
    line("M60 20V66C60 74 50 74 50 67", INK, 3.2),
  灯笼高挂: line("M8 12C40 22 80 22 112 12", "#D9A441", 2.4) + lantern(34, 42) + lantern(62, 48) + lantern(90, 42),
  一杯热茶:
    line("M48 24C44 18 54 14 50 6M62 24C58 18 68 14 64 6", "#CFC6D1", 3.4) +
    shape("M32 32H80V48C80 62 72 68 56 68S32 62 32 48Z", LEAF) +
    line("M80 38C94 36 94 54 79 54", LEAF, 5) +
    line("M24 74H90", "#CFC6D1", 4) +
    placed(heart(WHITE), 56, 50, 0.8),
};

/**
 * `from` and `to` are degrees, clockwise from the top. `part` gets the index, so that pieces can
 * alternate in size or colour.
 */
const ring = (count: number, radius: number, part: (index: number) => string, from = 0, to = 360) =>
  Array.from({ length: count }, (_, i) => {
    // A full turn is divided by `count`, because its end is its start again: 18 leaves stand 20
    // degrees apart. An arc is divided by `count - 1`, so that both ends get a piece: 5 from 130
    // to 230 stand at 130, 155, 180, 205 and 230. An arc needs at least two pieces, or this
    // divides by zero.
    const turn = from + ((to - from) * i) / (to - from === 360 ? count : count - 1);
    // The piece is first moved to the top of the ring and then turned about the middle, so its
    // upper side points outwards; at 180 degrees it stands on its head.
    return `<g transform="rotate(${turn} 100 100)translate(100 ${100 - radius})">${part(i)}</g>`;
  }).join("");
/**
 * The stroke lies half inside `radius`: 68 with a width of 7 reaches in to 64.5, which still
 * clears the head's own radius of 62.5.
 */
const circle = (radius: number, paint: string, width: number) =>
  `<circle cx="100" cy="100" r="${radius}" fill="none" stroke="${paint}" stroke-width="${width}"/>`;

/** Frames around a head of 125 in the middle of 200. */
const pendants: Record<string, string> = {
  柚叶花环:
    circle(68, "#7CC8A4", 4) +
    ring(18, 62, (i) => leaf(0, 0, i % 2 ? 38 : -38, 0.9)) +
    flower("#FFD9E3", 148, 150, 1.8) +
    flower("#FFC4D6", 168, 126, 1.4) +
    flower("#FFC4D6", 124, 168, 1.3),
  橘猫耳朵:
    circle(68, "#F5B36B", 7) +
    shape("M42 60 34 12 78 38ZM158 60 166 12 122 38Z", "#F5B36B") +
    shape("M48 49 43 25 65 38ZM152 49 157 25 135 38Z", "#FF9DBA") +
    paw(158, 160, -30, "#F5B36B"),
  星河:
    circle(67, "#8FA6EE", 4) +
    circle(74, "#C9B6F5", 1.6) +
    ring(9, 72, (i) => star(0, 0, i % 3 ? 0.7 : 1.5, i % 2 ? "#FFD66B" : "#B9C8FF")),
  红豆相思:
    circle(68, "#E0B06A", 3) + ring(14, 70, (i) => placed(heart(i % 2 ? "#FF8FA8" : RED), 0, 0, i % 2 ? 0.55 : 0.8)),
  会员金冠:
    circle(68, "#E0B06A", 6) +
    circle(74, "#F6DDB4", 2) +
    shape(
      "M66 40 56 4 80 20 100 0 120 20 144 4 134 40C112 32 88 32 66 40Z",
      "#F5C65D",
      ' stroke="#D9A441" stroke-width="3"',
    ) +
    dot(100, 24, 5, RED) +
    ring(5, 70, () => dot(0, 0, 4, "#F6DDB4"), 130, 230),
  月兔:
    circle(68, "#E3CFF2", 6) +
    shape("M60 44C42 30 40-6 54 0 70 8 78 22 80 36ZM140 44C158 30 160-6 146 0 130 8 122 22 120 36Z", "#F4EAFB") +
    shape("M62 38C50 26 48 4 56 7 66 13 72 24 74 34ZM138 38C150 26 152 4 144 7 134 13 128 24 126 34Z", "#FFB3CB") +
    flower("#FFD9E3", 150, 148, 1.5) +
    star(48, 150, 1.3, "#FFD66B"),
  听书时间:
    shape("M34 104C30 50 62 24 100 24S170 50 166 104", "none", ' stroke="#5B7FD6" stroke-width="9"') +
    circle(68, "#B9C8FF", 4) +
    shape("M22 88H42V136H22C12 130 12 94 22 88ZM178 88H158V136H178C188 130 188 94 178 88Z", "#F0718F") +
    line("M150 26V10L164 6V22", "#5B7FD6", 3) +
    dot(146, 27, 5, "#5B7FD6", 4) +
    dot(160, 23, 5, "#5B7FD6", 4),
  云上彩虹:
    ["#FF9DBA", "#FFD66B", "#8FD6A8", "#8FB8F5"].map((paint, i) => circle(78 - i * 4, paint, 4)).join("") +
    [42, 158]
      .map((x) => placed(shape("M-24 12C-32 0-18-10-12-6-8-20 12-20 14-6 26-10 32 6 22 12Z", "#DCEBFB"), x, 150, 1.1))
      .join(""),
  初雪:
    circle(68, "#BFE3FA", 5) +
    ring(10, 71, (i) =>
      placed(line("M-7 0H7M-3.5-6 3.5 6M3.5-6-3.5 6", i % 2 ? WHITE : BLUE, 2.2), 0, 0, i % 3 ? 0.8 : 1.3),
    ),
  灯会:
    circle(68, "#D9A441", 4) +
    placed(lantern(0, 0), 44, 156, 1.1) +
    placed(lantern(0, 0), 156, 156, 1.1) +
    flower("#FFC4D6", 100, 30, 1.6),
  海底:
    circle(68, "#7CC6F0", 6) +
    ring(12, 70, (i) => dot(0, 0, i % 2 ? 3 : 6, i % 2 ? "#D8F1FF" : "#BFE6FA")) +
    placed(
      shape("M-20 0C-10-14 8-12 14-2L26-10V10L14 2C8 12-10 14-20 0Z", "#FF9F5A") + dot(-10, -2, 2),
      150,
      148,
      1.1,
      -20,
    ) +
    placed(
      shape("M-20 0C-10-14 8-12 14-2L26-10V10L14 2C8 12-10 14-20 0Z", "#F5C65D") + dot(-10, -2, 2),
      40,
      60,
      0.7,
      200,
    ),
  书签蝴蝶:
    circle(68, "#C9B6F5", 4) +
    placed(
      shape("M0 0C-20-18-26 4-6 6-18 16-6 22 0 8 6 22 18 16 6 6 26 4 20-18 0 0Z", "#F0718F") + line("M0-2V10", INK, 2),
      148,
      44,
      1.4,
      20,
    ) +
    placed(
      shape("M0 0C-20-18-26 4-6 6-18 16-6 22 0 8 6 22 18 16 6 6 26 4 20-18 0 0Z", "#F5B93C") + line("M0-2V10", INK, 2),
      50,
      150,
      1,
      -24,
    ),
  年兽:
    circle(68, "#E0563A", 7) +
    shape("M52 54 30 20 66 34ZM148 54 170 20 134 34Z", "#F5C65D") +
    ring(9, 72, () => shape("M-6 5 0-7 6 5Z", "#F5C65D"), 110, 250),
};

/**
 * The new measure is set by replacing text, so `draw` must return exactly "0 0 48 48" in its
 * viewBox; without it `replace` would change nothing.
 */
const sized = (width: number, height: number, content = "") =>
  draw(content).replace("0 0 48 48", `0 0 ${width} ${height}`);

/**
 * Names come in the order in which the table lists them.
 */
export const backgroundNames = Object.keys(backgrounds);
export const pendantNames = Object.keys(pendants);
/**
 * A name that the table lacks yields undefined, for which `sized` takes its default of no content:
 * an empty sheet and no error.
 */
export const drawBackground = (name: string) => sized(120, 80, backgrounds[name]);
export const drawFrame = (name: string) => sized(200, 200, pendants[name]);
