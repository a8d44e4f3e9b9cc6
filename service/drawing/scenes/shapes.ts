/*
 * Paints abstract covers from flat colour and simple geometry. As with other scenes, the dice pick
 * a palette, the ground is filled, shapes go on top, and the lettering is returned. Where the
 * pattern leaves no quiet ground, or the design imitates a printed label, the title gets paper of
 * its own and no halo. Several shapes run beyond the sheet on purpose and count on its edge to cut
 * them.
 */
import { dot, n } from "../pen.ts";
import type { Scene } from "../scene.ts";

/** A thread-bound book of old: cloth, stitches, and a paper label for the title. */
export const threadBound: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [cloth, shade] = dice.one([
    ["#24486b", "#17334f"],
    ["#7c3a2d", "#58251d"],
    ["#3d5a47", "#284032"],
    ["#8a7443", "#65532c"],
  ] as const);
  // The binding takes the right tenth of the sheet; the title label goes to the left, clear of it.
  const seam = w * 0.9;
  pen.fill(pen.slant(cloth, shade));
  pen.path(
    pen.scatter(70, [0, 0, w, h], (x, y) => `M${n(x)} ${n(y)}h7v.5h-7z`),
    "#ffffff",
    'opacity=".09"',
  );
  // Four stitches run from the seam to the right edge, spaced evenly about the middle: 0.06
  // mirrors 0.94 and 0.3 mirrors 0.7.
  const stitches = [0.06, 0.3, 0.7, 0.94].map((y) => `M${n(seam)} ${n(h * y)}H${n(w)}`);
  pen.line(`M${n(seam)} 0V${n(h)}${stitches.join("")}`, "#f3ead2", 1.3);
  return { ink: "#2b1d14", halo: "none", way: "down", side: "left", label: "#f6edd8" };
};

/** Two fields of colour with a line between them, as literary imprints like it. */
export const fields: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [ground, field, ink, spot] = dice.one([
    ["#f2ece0", "#d4552f", "#2a211c", "#2a211c"],
    ["#e9eee9", "#2d5d57", "#1d2f2c", "#e2a33c"],
    ["#f5e9e2", "#23395b", "#1b2433", "#d9573f"],
    ["#f4efd9", "#e0a526", "#3a2a12", "#8f2d23"],
    ["#ececf1", "#6c5b9e", "#28233d", "#ef9a7a"],
  ] as const);
  const level = h * dice.between(0.66, 0.72);
  pen.fill(ground).box(0, level, w, h, field);
  // The dice choose one of four functions and the closing brackets call it, so a single motif is
  // drawn. In the last one, a disc in the field's colour bites into a disc in the ground's colour
  // and leaves a crescent; it must match the field below to vanish into it.
  dice.one([
    () => pen.disc(w * 0.72, level + h * 0.08, Math.min(w, h) * 0.2, spot),
    () => pen.path(`M${n(w * 0.2)} ${n(h)}L${n(w * 0.55)} ${n(level - h * 0.08)}L${n(w * 0.9)} ${n(h)}Z`, spot),
    () =>
      [0, 1, 2, 3, 4].forEach(
        (i) => void pen.line(`M0 ${n(level + 14 + i * 13)}q${n(w / 4)} -14 ${n(w / 2)} 0t${n(w / 2)} 0`, ground, 1.6),
      ),
    () =>
      pen.disc(w * 0.3, h * 0.84, Math.min(w, h) * 0.13, ground).disc(w * 0.36, h * 0.82, Math.min(w, h) * 0.13, field),
  ])();
  return { ink, halo: ground, way: "across", side: "middle", room: 0.46 };
};

/** Tiles of quarter circles. */
export const tiles: Scene = (pen) => {
  const { w, h, dice } = pen;
  const paints = dice.one([
    ["#264653", "#2a9d8f", "#e9c46a", "#e76f51"],
    ["#3d348b", "#f7b801", "#f18701", "#7678ed"],
    ["#1d3557", "#e63946", "#f1faee", "#a8dadc"],
    ["#5f0f40", "#fb8b24", "#e36414", "#0f4c5c"],
  ]);
  // Four tiles fit along the shorter side. On 300 by 400 a tile is 75, which gives 4 columns and 6
  // rows, the last row cut by the edge.
  const size = Math.min(w, h) / 4;
  pen.fill(paints[0]!);
  for (let y = 0; y < h; y += size)
    for (let x = 0; x < w; x += size) {
      const [a, b] = dice.some(paints, 2);
      // The two throws choose the corner of the tile that becomes the centre of the quarter
      // circle.
      const [s, sx, sy] = [n(size), dice.whole(0, 1), dice.whole(0, 1)];
      // The extra 0.3 laps under the next tile, so that no hairline of the ground shows between
      // them.
      pen.box(x, y, size + 0.3, size + 0.3, a!);
      const [cx, cy] = [x + sx * size, y + sy * size];
      // From the corner along one side, round the arc, and back. The arc turns clockwise just when
      // sx equals sy: from the top left corner it goes right, then bottom, clockwise, while from
      // the top right it goes left, then bottom, the other way. The wrong flag would make the arc
      // bulge inwards.
      pen.path(
        `M${n(cx)} ${n(cy)}H${n(cx + (sx ? -size : size))}A${s} ${s} 0 0 ${sx === sy ? 1 : 0} ${n(cx)} ${n(cy + (sy ? -size : size))}Z`,
        b!,
      );
    }
  return { ink: "#1c2230", halo: "none", way: "across", side: "middle", face: "hei", label: "#fffaf0" };
};

/** Soft bubbles and hearts, for sweet stories. */
export const bubbles: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, accent, ink] = dice.one([
    ["#ffd9e3", "#fff1e0", "#ff8fab", "#d6336c"],
    ["#cfeafd", "#fdf3ff", "#7cc4f5", "#1c6fb0"],
    ["#fff0b8", "#ffe0d0", "#ffb25b", "#c2571a"],
    ["#d9f5e3", "#fdfbe0", "#7fd1a5", "#1f7a54"],
    ["#e6dcff", "#ffeaf5", "#b49bf0", "#6340b5"],
  ] as const);
  pen.fill(pen.slant(top, low));
  // Bubbles 0, 3 and 6 take the accent and the other six are white.
  for (let i = 0; i < 9; i++)
    pen.disc(
      dice.between(0, w),
      dice.between(0, h),
      Math.min(w, h) * dice.between(0.05, 0.2),
      i % 3 ? "#ffffff" : accent,
      `opacity="${n(dice.between(0.2, 0.5))}"`,
    );
  // Starts at the lower tip, climbs the left lobe to the notch at 0.35 of s above the centre, and
  // comes down the right lobe by mirrored numbers.
  const heart = (x: number, y: number) => {
    const s = dice.between(5, 11);
    return `M${n(x)} ${n(y + s)}C${n(x - s * 1.7)} ${n(y - s * 0.2)} ${n(x - s * 0.8)} ${n(y - s * 1.2)} ${n(x)} ${n(y - s * 0.35)}C${n(x + s * 0.8)} ${n(y - s * 1.2)} ${n(x + s * 1.7)} ${n(y - s * 0.2)} ${n(x)} ${n(y + s)}Z`;
  };
  // Hearts keep to two strips, one at the top and one from 0.72 to 0.96 of the height, which
  // leaves the middle to the title.
  pen.path(pen.scatter(5, [0, h * 0.72, w, h * 0.24], heart) + pen.scatter(3, [0, 8, w, h * 0.12], heart), accent);
  return { ink, halo: "#ffffff", way: "across", side: "middle", face: "hei" };
};

/** Bands of silk that flow across. */
export const silk: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [ground, a, b, ink] = dice.one([
    ["#fbeee6", "#e3896f", "#f6cdb7", "#7a2e22"],
    ["#101b33", "#3a6ea5", "#b7d3ec", "#ffffff"],
    ["#2b1026", "#a43b6b", "#f0b3c6", "#fff0f4"],
    ["#eef4f1", "#5fa08c", "#c3ded3", "#1d4a3e"],
    ["#1a1a1f", "#8d6a36", "#e6cf9c", "#fbeecb"],
  ] as const);
  pen.fill(ground);
  const [from, to] = [h * dice.between(0.55, 0.7), h * dice.between(0.75, 0.95)];
  // A band is filled from its upper curve down to below the sheet, so the translucent layers add
  // up towards the bottom. As y grows, the left end sinks by y, the right end by 0.6 of it, and
  // the second control point rises, so the bands fan out instead of running parallel.
  for (let i = 0; i < 8; i++) {
    const y = i * h * 0.035;
    const d = `M-5 ${n(from + y)}C${n(w * 0.35)} ${n(from - h * 0.22 + y * 1.7)} ${n(w * 0.55)} ${n(to + h * 0.2 - y)} ${n(w + 5)} ${n(to - h * 0.2 + y * 0.6)}`;
    pen.path(`${d}V${n(h + 5)}H-5Z`, i % 2 ? a : b, 'opacity=".32"');
  }
  pen.disc(w * 0.76, h * 0.16, Math.min(w, h) * 0.09, a, 'opacity=".8"');
  return { ink, halo: `${ground}c0`, way: dice.one(["down", "across"]), side: "middle" };
};

/** A striped sun over a grid of light. */
export const arcade: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, sun, line] = dice.one([
    ["#12062e", "#5a1a78", "#ff5fa2", "#5ef2ff"],
    ["#04121f", "#0c4a6e", "#ffd166", "#4dffc3"],
    ["#1b0510", "#7a1236", "#ffb03a", "#ff6f91"],
  ] as const);
  const [level, radius] = [h * 0.72, Math.min(w, h) * 0.34];
  pen.fill(pen.fade(top, low)).disc(w / 2, level - radius * 0.35, radius, pen.fade("#fff3b0", sun));
  // Stripes in the sky's lower colour cut the sun. They begin half a radius above the horizon,
  // 0.16 of a radius apart, and thicken downwards from 1.5 to 4.5.
  [0, 1, 2, 3].forEach(
    (i) => void pen.box(0, level - radius * 0.3 + i * radius * 0.16 - radius * 0.2, w, 1.5 + i, low),
  );
  // Hides the part of the sun below the horizon, so it must follow the sun and its stripes and
  // precede the grid.
  pen.box(0, level, w, h, top);
  // Rays leave the horizon 0.06 of w apart and reach the bottom 0.32 apart, which gives the floor
  // its depth. Ray 6 is upright; ray 12 runs from 0.86 to 2.42 of w and is cut by the edge.
  const rays = Array.from(
    { length: 13 },
    (_, i) => `M${n(w * (0.5 + (i - 6) * 0.06))} ${n(level)}L${n(w * (0.5 + (i - 6) * 0.32))} ${n(h)}`,
  );
  // The gaps between rows widen towards the viewer: 0.1, 0.15, 0.22, 0.29.
  const rows = [0, 0.1, 0.25, 0.47, 0.76].map((t) => `M0 ${n(level + (h - level) * t)}H${w}`);
  pen
    .line(rays.join("") + rows.join(""), line, 1, 'opacity=".85"')
    .path(pen.scatter(20, [0, 0, w, h * 0.4], dot(0.8)), "#ffffff");
  return { ink: "#ffffff", halo: `${top}c0`, way: "across", side: "middle", face: "hei" };
};
