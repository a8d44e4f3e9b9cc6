/*
 * Paints landscapes by a common course: a scene takes one palette from the dice, fills the sheet,
 * lays its shapes from far to near and returns the lettering for the title. Later shapes cover
 * earlier ones, so the order of the calls is the depth of the picture. Positions are shares of w
 * and h, while suns and moons are measured by the shorter side, so that they fit tall and wide
 * sheets alike. Two hex digits added to a six-digit colour set its opacity, so palette entries
 * must keep six digits.
 */
import { dot, n } from "../pen.ts";
import type { Scene } from "../scene.ts";
import { birds, branch, mist, pair, person } from "../things.ts";

/** Ridge behind ridge in the haze, a sun or a moon above. */
export const mountains: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [sky, haze, near, sun, ink] = dice.one([
    ["#f3ede0", "#dfe3d8", "#33524f", "#cf4b32", "#22302f"],
    ["#fbe9d2", "#f2b98a", "#7a3b3b", "#e0563a", "#3c1d22"],
    ["#dfeef0", "#b9d6d8", "#1f5266", "#ffffff", "#123240"],
    ["#f7e3e2", "#dcb9c9", "#5a4372", "#f4a08c", "#2f2243"],
  ] as const);
  pen.fill(pen.fade(sky, sky, haze));
  pen.disc(w * dice.between(0.2, 0.4), h * dice.between(0.2, 0.32), Math.min(w, h) * 0.15, sun, 'opacity=".9"');
  // Far ridges come first and faintest: the opacity climbs from 3a (58 of 255, about 23%) to f2
  // (about 95%). The first three fade out to 10, nearly clear, which leaves haze at their feet,
  // while the last stays dense down to d0.
  [0.58, 0.68, 0.8, 0.92].forEach((top, i) => {
    const alpha = ["3a", "66", "a8", "f2"][i];
    pen.land(h * top, h * 0.17, 3 + i, pen.fade(`${near}${alpha}`, `${near}${i < 3 ? "10" : "d0"}`), 0.5);
  });
  birds(pen, w * 0.12, h * 0.48, w * 0.03, ink);
  return { ink, halo: `${sky}cc`, way: "down", side: "right" };
};

/** A big moon over the hills, and somebody under it. */
export const moon: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, light, land] = dice.one([
    ["#0b1a3a", "#3b5f93", "#fdf3d3", "#071024"],
    ["#1c1436", "#7a4b86", "#ffe7d6", "#120a24"],
    ["#06282f", "#2f7d7c", "#f6f7df", "#03161b"],
    ["#2a0d16", "#a3434a", "#ffe3c4", "#18060c"],
  ] as const);
  const [x, y, radius] = [w * dice.between(0.3, 0.7), h * 0.52, Math.min(w, h) * 0.36];
  pen.fill(pen.fade(top, low));
  pen.path(pen.scatter(26, [0, 0, w, h * 0.5], dot(0.7)), "#ffffffaa");
  // The glow reaches half a radius beyond the moon and has to come first, or it would tint the
  // disc.
  pen.disc(x, y, radius * 1.5, pen.glow(`${light}55`, `${light}00`)).disc(x, y, radius, pen.fade(light, `${light}b0`));
  mist(pen, h * 0.56, h * 0.78, 5, `${low}70`, h * 0.02);
  pen.land(h * 0.86, h * 0.08, 3, `${land}b0`, 0.3).land(h * 0.93, h * 0.06, 2, land, 0.1);
  // The first roll picks the figure to draw, before the arguments are worked out; the second roll
  // sets the last argument. Standing at the moon's x puts the figure in front of it.
  (dice.roll() < 0.5 ? person : pair)(pen, x, h * 0.92, h * 0.17, land, dice.roll() < 0.5);
  return { ink: "#ffffff", halo: `${top}d8`, way: dice.one(["down", "across"]), side: "middle" };
};

/** A branch in bloom on plain paper. */
export const blossom: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [paper, edge, wood, petal, heart, ink] = dice.one([
    ["#fdf6f0", "#f6d9d5", "#5b3a35", "#e5707e", "#fff0c9", "#4a1f26"],
    ["#eef3ee", "#c9dccf", "#3f4b3c", "#ffffff", "#e8b04a", "#1f3b33"],
    ["#fff8e6", "#f5dfa9", "#6b4a2b", "#d8453a", "#ffd977", "#5a1d16"],
    ["#f1eef8", "#cfc6e6", "#4a3f5e", "#a17bc9", "#fff3c2", "#33264d"],
    ["#21384a", "#0f2230", "#0a1620", "#f7c9cf", "#ffe9a8", "#fff4e8"],
  ] as const);
  pen.fill(pen.slant(paper, edge));
  pen.disc(w * 0.3, h * 0.28, Math.min(w, h) * 0.24, "#ffffff", 'opacity=".35"');
  const size = Math.min(w, h) * 0.062;
  branch(pen, [-4, h * dice.between(0.5, 0.62)], [w * 0.62, h * 0.93], { wood, petal, heart }, size * 1.15);
  branch(pen, [-4, h * dice.between(0.08, 0.16)], [w * 0.5, h * 0.2], { wood, petal, heart }, size * 0.8);
  // A loose petal is two curves, 7 units out and 7 back, so the outline closes on its starting
  // point. The four numbers of the area are left, top, width and height.
  pen.path(
    pen.scatter(9, [w * 0.1, h * 0.3, w * 0.8, h * 0.65], (x, y) => `M${n(x)} ${n(y)}q4 -4 7 0q-3 4 -7 0`),
    petal,
    'opacity=".8"',
  );
  return { ink, halo: `${paper}cc`, way: "down", side: "right" };
};

/** Bamboo in the morning mist. */
export const bamboo: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [sky, low, stem, ink] = dice.one([
    ["#f0f5e6", "#c5dcc0", "#3f7350", "#1c3a28"],
    ["#e4f0ef", "#9fc6c0", "#1f5d5a", "#0d3433"],
    ["#f7f1df", "#dccf9f", "#6d7a35", "#353c14"],
  ] as const);
  pen.fill(pen.fade(sky, low));
  for (const [i, place] of [0.08, 0.24, 0.4, 0.93].entries()) {
    const x = w * (place + dice.between(-0.03, 0.03));
    const width = w * dice.between(0.025, 0.05);
    const alpha = ["ff", "66", "3c", "88"][i];
    // Six joints lie h / 5.5 apart, give or take 0.02 of h. At h = 550 they start near 0, 100 and
    // so on to 500, and a piece is 96 long, so a gap of about 4 marks the joint unless the jitter
    // closes or widens it.
    const joints = Array.from({ length: 6 }, (_, k) => h * (k / 5.5 + dice.between(-0.02, 0.02)));
    pen.line(joints.map((y) => `M${n(x)} ${n(y)}V${n(y + h / 5.5 - 4)}`).join(""), `${stem}${alpha}`, width);
    // A leaf springs to the left or right of its point and comes back along a second curve. With
    // dx = 40 and dy = 20 it runs 16 -2 40 20, then -28 -4 -40 -20, ending where it began.
    const leaf = (x: number, y: number) => {
      const [dx, dy] = [w * dice.between(0.08, 0.2) * dice.one([-1, 1]), h * dice.between(0.02, 0.09)];
      return `M${n(x)} ${n(y)}q${n(dx * 0.4)} ${n(dy * 0.1 - 4)} ${n(dx)} ${n(dy)}q${n(-dx * 0.7)} ${n(-dy * 0.2)} ${n(-dx)} ${n(-dy)}`;
    };
    pen.path(pen.scatter(9, [x - 2, 0, 4, h * 0.9], leaf), `${stem}${alpha}`);
  }
  mist(pen, h * 0.72, h * 0.95, 5, `${sky}90`, h * 0.035);
  return { ink, halo: `${sky}e0`, way: "down", side: "right" };
};

/** Rows of round waves under a sun. */
export const waves: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [sky, low, deep, foam, sun, ink] = dice.one([
    ["#fdf0dc", "#f8cfa5", "#17496b", "#f7ead6", "#e2502f", "#17324a"],
    ["#123a56", "#2d7f95", "#0b2438", "#cfe9ea", "#ffd38a", "#ffffff"],
    ["#f6e9ea", "#eab7b4", "#8c2f39", "#fbe6df", "#f7a072", "#5e1822"],
  ] as const);
  pen.fill(pen.fade(sky, low)).disc(w * 0.5, h * 0.5, Math.min(w, h) * 0.3, sun);
  const radius = Math.min(w, h) / 6;
  // Rows are half a radius apart, so a row hides the lower part of the one before and leaves its
  // upper arcs showing. The loop runs past h because a circle centred just below the sheet still
  // reaches into it.
  for (let row = 0, y = h * 0.66; y < h + radius; row++, y += radius * 0.5) {
    // Circles touch at a pitch of two radii, and odd rows move left by one radius to sit in the
    // gaps. For w = 300 and radius 50 there are five, at 0 to 400 or at -50 to 350; the two extra
    // ones keep the right edge covered after the shift.
    const places = Array.from({ length: Math.ceil(w / radius / 2) + 2 }, (_, i) => radius * 2 * i - (row % 2) * radius);
    // From the largest to the smallest, since a smaller disc painted later leaves just a ring of
    // the one below. Finishing one size for the whole row first keeps neighbours even.
    for (const [size, paint] of [
      [1, foam],
      [0.88, deep],
      [0.62, foam],
      [0.52, deep],
      [0.26, foam],
    ] as const)
      pen.path(places.map((x) => dot(radius * size)(x, y)).join(""), paint);
  }
  return { ink, halo: low, way: "across", side: "middle" };
};

/** Fir trees that get lost in the fog. */
export const forest: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, trees, light] = dice.one([
    ["#14232b", "#6f8d92", "#0a1418", "#d7e6df"],
    ["#1b1420", "#6d3a44", "#0d080f", "#e24b3b"],
    ["#0f2420", "#6f9a7d", "#071310", "#f3e9b7"],
    ["#1b2440", "#8a9cc4", "#0b1020", "#f2f4ff"],
  ] as const);
  pen
    .fill(pen.fade(top, low))
    .disc(w * dice.between(0.25, 0.75), h * 0.34, Math.min(w, h) * 0.12, light, 'opacity=".85"');
  // Three rows from back to front, with opacity 48, 90 and ff. The last foot, 1.03, lies below the
  // sheet, so the nearest trunks are cut off by its edge.
  for (const [i, foot] of [0.78, 0.9, 1.03].entries()) {
    const tree = (x: number, y: number) => {
      const [tall, wide] = [h * dice.between(0.2, 0.34), w * dice.between(0.045, 0.08)];
      // Going down the right side, a tier steps out to a branch tip and back in slightly higher
      // up. The first tip is 0.35 of wide from the trunk line, the last 0.35 + 3 * 0.22 = 1.01.
      const tiers = [0, 0.22, 0.46, 0.7].map(
        (t, k) =>
          `L${n(x + wide * (0.35 + k * 0.22))} ${n(y - tall * (0.75 - t))}L${n(x + wide * (0.12 + k * 0.12))} ${n(y - tall * (0.77 - t))}`,
      );
      // The left side is walked upwards, so the tiers run in reverse and the inner point comes
      // before the tip. Using 3 - k gives the same widths as on the right.
      const back = [0.7, 0.46, 0.22, 0].map(
        (t, k) =>
          `L${n(x - wide * (0.12 + (3 - k) * 0.12))} ${n(y - tall * (0.77 - t))}L${n(x - wide * (0.35 + (3 - k) * 0.22))} ${n(y - tall * (0.75 - t))}`,
      );
      return `M${n(x)} ${n(y - tall)}${tiers.join("")}V${n(y + 9)}H${n(x - wide)}${back.join("")}Z`;
    };
    pen.path(pen.scatter(12, [0, h * foot - 5, w, 10], tree), `${trees}${["48", "90", "ff"][i]}`);
    // Fog lies over the feet of the two rear rows and is drawn before the next row, which
    // therefore stands clear of it.
    if (i < 2) mist(pen, h * (foot - 0.07), h * foot, 3, `${low}66`, h * 0.03);
  }
  return { ink: "#ffffff", halo: `${top}b0`, way: dice.one(["across", "down"]), side: "middle" };
};
