/*
 * Turns positions and sizes into SVG path strings and hands them to a pen, piece by piece:
 * figures, mist, birds, a blossoming branch and a roof. Shapes are written as fractions of a size
 * or width, so one number scales the whole thing. What is drawn later lies on top. Mist, birds and
 * branches also roll the pen's own dice, so adding, removing or reordering rolls changes what
 * later pieces on the same pen get.
 */
import { dot, n, type Pen } from "./pen.ts";

/** A person in a long robe, seen from afar, standing at a place. */
export function person(pen: Pen, x: number, foot: number, size: number, paint: string, umbrella = false) {
  // Offsets are shares of the size, and up is positive: with x 200, foot 500 and size 100,
  // p(-0.04, 0.82) is the point 196 418.
  const p = (dx: number, dy: number) => `${n(x + dx * size)} ${n(foot - dy * size)}`;
  const robe = `M${p(-0.04, 0.82)}C${p(-0.2, 0.72)} ${p(-0.1, 0.4)} ${p(-0.24, 0)}Q${p(0, -0.05)} ${p(0.26, 0.01)}C${p(0.1, 0.4)} ${p(0.19, 0.72)} ${p(0.04, 0.82)}Z`;
  const hair = `M${p(0.07, 0.94)}C${p(0.17, 0.8)} ${p(0.09, 0.62)} ${p(0.14, 0.44)}L${p(-0.04, 0.52)}L${p(-0.06, 0.9)}Z`;
  // Robe, hair and head are one path, so a translucent paint does not darken where they overlap.
  pen.path(`${robe}${hair}${dot(size * 0.078)(x, foot - 0.9 * size)}`, paint);
  if (umbrella)
    pen
      .path(
        `M${p(-0.42, 1)}Q${p(-0.2, 1.3)} ${p(0.04, 1.32)}Q${p(0.3, 1.3)} ${p(0.5, 1)}Q${p(0.04, 1.12)} ${p(-0.42, 1)}Z`,
        paint,
      )
      .line(`M${p(0.05, 1.3)}L${p(0.12, 0.55)}`, paint, size * 0.025);
}

/** Two people side by side. */
export function pair(pen: Pen, x: number, foot: number, size: number, paint: string, umbrella = false) {
  // Only the left person holds the umbrella; the right one is 8% smaller.
  person(pen, x - size * 0.2, foot, size, paint, umbrella);
  person(pen, x + size * 0.24, foot, size * 0.92, paint);
}

/** Flat bands of mist. */
export function mist(pen: Pen, top: number, bottom: number, count: number, paint: string, thick = 6) {
  const { dice, w } = pen;
  const d = Array.from({ length: count }, (_, i) => {
    // A band may begin left of the sheet or run past its right edge. The last one stays above
    // `bottom`: four bands from 100 to 200 lie at 100, 125, 150 and 175.
    const x = dice.between(-0.2, 0.75) * w;
    return `M${n(x)} ${n(top + ((bottom - top) * i) / count)}h${n(dice.between(0.2, 0.6) * w)}`;
  });
  pen.line(d.join(""), paint, thick);
}

export function birds(pen: Pen, x: number, y: number, size: number, paint: string) {
  const { dice } = pen;
  const d = [0, 1, 2, 3].map((i) => {
    // Sizes fall to 1, 0.85, 0.7 and 0.55. The height is rolled for each bird from the same base
    // line, so a later bird can fly lower than the one before it.
    const s = size * (1 - i * 0.15);
    return `M${n(x + i * size * 1.7)} ${n(y - i * size * dice.between(0.2, 1.1))}q${n(s * 0.5)} ${n(-s * 0.6)} ${n(s)} 0q${n(s * 0.5)} ${n(-s * 0.6)} ${n(s)} 0`;
  });
  pen.line(d.join(""), paint, size * 0.16);
}

/**
 * 1.257 is a fifth of a full turn in radians; the first petal points up, because y grows
 * downwards.
 */
const petals = (radius: number) => (x: number, y: number) =>
  [0, 1, 2, 3, 4]
    .map((i) => dot(radius * 0.52)(x + radius * 0.56 * Math.sin(i * 1.257), y - radius * 0.56 * Math.cos(i * 1.257)))
    .join("");

/** A branch that grows from one place to another, with blossoms along it. */
export function branch(
  pen: Pen,
  from: [number, number],
  to: [number, number],
  paints: { wood: string; petal: string; heart: string },
  size = 9,
) {
  const { dice } = pen;
  const [[x0, y0], [x1, y1]] = [from, to];
  const [dx, dy] = [x1 - x0, y1 - y0];
  const bend = dice.between(0.12, 0.26) * dice.one([-1, 1]);
  // The point at share t of the way, pushed sideways by a share of the length. The sine is 0 at
  // both ends, so the branch meets `from` and `to`. From 0 0 to 100 0 with a bend of 0.2, at(0.5)
  // is 50 20.
  const at = (t: number, off = 0): [number, number] => {
    const arc = bend * Math.sin(t * Math.PI) + off;
    return [x0 + dx * t - dy * arc, y0 + dy * t + dx * arc];
  };
  const spot = (t: number, off = 0) => at(t, off).map(n).join(" ");
  // The pieces grow thinner towards the tip and overlap a little (0.35 lies before 0.4), so no gap
  // shows at the joints.
  for (const [a, b, width] of [
    [0, 0.4, 0.6],
    [0.35, 0.72, 0.4],
    [0.68, 1, 0.24],
  ] as const)
    pen.line(`M${spot(a)}Q${spot((a + b) / 2)} ${spot(b)}`, paints.wood, size * width);
  // Twigs leave the wood on alternate sides; their ends are kept because blossoms sit there.
  const ends = [0.2, 0.38, 0.55, 0.72, 0.86].map((t, i) => {
    const off = (i % 2 ? -1 : 1) * dice.between(0.1, 0.24);
    pen.line(`M${spot(t)}Q${spot(t + 0.08, off * 0.3)} ${spot(t + 0.13, off)}`, paints.wood, size * 0.17);
    return at(t + 0.13, off);
  });
  const places = [...ends, at(0.3), at(0.47, 0.03), at(0.64, -0.04), at(1)];
  // The radius is rolled once and stored, as petals and heart are drawn in separate passes and
  // must agree.
  const drawn = places.map(([x, y]) => ({ x, y, radius: size * dice.between(0.7, 1.25) }));
  pen.path(drawn.map(({ x, y, radius }) => petals(radius)(x, y)).join(""), paints.petal);
  pen.path(drawn.map(({ x, y, radius }) => dot(radius * 0.2)(x, y)).join(""), paints.heart);
}

/** A tiled roof with turned-up eaves, its ridge at the top. */
export function roof(pen: Pen, x: number, y: number, width: number, height: number, tiles: string, ridge: string) {
  // Unlike in `person`, y counts downwards from the ridge.
  const p = (dx: number, dy: number) => `${n(x + dx * width)} ${n(y + dy * height)}`;
  pen.path(
    `M${p(-0.36, 0)}L${p(0.36, 0)}Q${p(0.42, 0.66)} ${p(0.62, 0.72)}Q${p(0.56, 1)} ${p(0.44, 1)}L${p(-0.44, 1)}Q${p(-0.56, 1)} ${p(-0.62, 0.72)}Q${p(-0.42, 0.66)} ${p(-0.36, 0)}Z`,
    tiles,
  );
  const rows = Array.from({ length: 13 }, (_, i) => {
    const side = (i - 6) / 6;
    return `M${p(side * 0.35, 0.08)}Q${p(side * 0.38, 0.6)} ${p(side * 0.46, 0.95)}`;
  });
  pen.line(rows.join(""), ridge, height * 0.025, 'opacity=".55"');
  pen.line(
    `M${p(-0.4, -0.06)}Q${p(-0.36, 0.02)} ${p(-0.3, 0)}H${n(x + 0.3 * width)}Q${p(0.36, 0.02)} ${p(0.4, -0.06)}`,
    ridge,
    height * 0.08,
  );
}
