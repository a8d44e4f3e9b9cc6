/*
 * Paints places, from a town to floating peaks. A scene takes a palette from the dice, builds the
 * backdrop, adds its landmark as hand-written path data or through the shared figures, and returns
 * lettering that keeps to the space left free. Paint order matters throughout: glows go under
 * their lamps, mist over the feet of rocks, and rain over people. Many outlines use relative path
 * commands, so a changed number moves what follows it.
 */
import { dot, n } from "../pen.ts";
import type { Scene } from "../scene.ts";
import { birds, branch, mist, pair, person, roof } from "../things.ts";

/** A town at dusk with its windows lit. */
export const city: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, near, lit] = dice.one([
    ["#2b2a5a", "#f08a6b", "#15152f", "#ffd98a"],
    ["#0f2647", "#5fa3c7", "#0a1729", "#ffe9b0"],
    ["#43264f", "#f3b0a0", "#23122c", "#ffe0a3"],
    ["#122b33", "#e3c08a", "#0b1a1f", "#fff0bf"],
  ] as const);
  pen
    .fill(pen.fade(top, top, low))
    .disc(w * dice.between(0.2, 0.8), h * 0.6, Math.min(w, h) * 0.17, lit, 'opacity=".75"');
  // The rear layer is translucent and has no windows; the front layer starts lower and is opaque.
  // Roofs vary from 0.13 of h above the level to 0.09 below it.
  for (const [layer, level] of [0.62, 0.76].entries()) {
    let [houses, windows] = ["", ""];
    // There is no step in the loop head: x moves on at the end of the body by the width of the
    // house and a gap of up to 3. Starting up to 9 units left of the sheet avoids a house that
    // begins exactly at the edge.
    for (let x = -dice.between(0, 9); x < w; ) {
      const [width, y] = [w * dice.between(0.08, 0.17), h * (level + dice.between(-0.13, 0.09))];
      houses += `M${n(x)} ${n(h)}V${n(y)}h${n(width)}V${n(h)}Z`;
      // Layer 0 is falsy, so the rear houses skip this loop. Windows stand on a grid of 5.5 by 7
      // and about 40% are lit. A house 30 wide has columns at 3, 8.5, 14, 19.5 and 25, since the
      // limit of width - 4 leaves room for a window of 2.6 and a margin.
      for (let wy = y + 5; layer && wy < h - 4; wy += 7)
        for (let wx = x + 3; wx < x + width - 4; wx += 5.5)
          if (dice.roll() < 0.4) windows += `M${n(wx)} ${n(wy)}h2.6v3.4h-2.6z`;
      x += width + dice.between(0, 3);
    }
    pen.path(houses, layer ? near : `${near}77`).path(windows, lit);
  }
  return { ink: "#ffffff", halo: `${top}a0`, way: "across", side: "middle", face: dice.one(["hei", "song"]) };
};

/** A red palace wall under snow or petals. */
export const palace: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [sky, wall, shade, tiles, ridge, flakes] = dice.one([
    ["#dfe8ea", "#a8322b", "#7c1f1f", "#39505a", "#e9eef0", "#ffffff"],
    ["#f8e5c4", "#b5402c", "#7d2418", "#c08a2d", "#fff1c9", "#f6c9b8"],
    ["#26324c", "#7c2230", "#4a1220", "#1a2436", "#e6c887", "#f4e7cf"],
  ] as const);
  pen.fill(pen.fade(sky, sky)).box(0, h * 0.25, w, h, pen.fade(wall, wall, shade));
  roof(pen, w * 0.5, h * 0.07, w * 1.25, h * 0.19, tiles, ridge);
  // The ridge-coloured band starts at 0.26 of h, which is also the sum of the roof's 0.07 and
  // 0.19, so these numbers need to move together.
  pen.box(0, h * 0.26, w, h * 0.014, ridge, 'opacity=".7"').box(0, h * 0.93, w, h * 0.07, shade);
  branch(
    pen,
    [w + 3, h * 0.86],
    [w * 0.42, h * 0.62],
    { wood: "#2c1512", petal: flakes, heart: "#f0b04a" },
    Math.min(w, h) * 0.05,
  );
  pen.path(pen.scatter(34, [0, 0, w, h], dot(1.1)), flakes, 'opacity=".85"');
  // About six times in ten somebody stands by the wall. On a tall sheet the place is far left,
  // away from the title that runs down the middle.
  if (dice.roll() < 0.6) person(pen, w * (w > h ? 0.66 : 0.2), h * 0.95, h * 0.2, "#2a0c10", true);
  return { ink: "#fff3d8", halo: shade, way: "down", side: "middle" };
};

/** A garden seen through a round window. */
export const window: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [wall, frame, sky, low, hill, petal, ink] = dice.one([
    ["#1f3a3d", "#c9a764", "#f5ead0", "#cbd8c4", "#3f6b62", "#d9574f", "#f4e3b8"],
    ["#f4eee3", "#8b6b4a", "#bcd3dc", "#eef2ea", "#4c7180", "#e48a95", "#4b3426"],
    ["#4d1f2c", "#d8a86a", "#fbe3c7", "#f0b99b", "#8f4a4a", "#ffffff", "#fbe3b9"],
    ["#27304f", "#cfae72", "#182245", "#7f8fc0", "#0f1733", "#f2c6cd", "#f6e4b8"],
  ] as const);
  // The window sits low to leave the title its 0.34 of the height. On 300 by 400 the centre is at
  // 262 and the radius 102, so the outer ring begins near 155, below the 136 that the title may
  // take.
  const [x, y, radius] = [w * 0.5, h * 0.655, Math.min(w, h) * 0.34];
  // Ids count for a whole SVG document, so the pen's prefix keeps this one apart when the drawing
  // is set inside another.
  pen.mark(`<clipPath id="${pen.prefix}round"><circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}"/></clipPath>`);
  // The wall is filled before the group opens. From here to the closing tag everything is cut to
  // the circle, so the second fill paints sky in the window alone.
  pen
    .fill(wall)
    .mark(`<g clip-path="url(#${pen.prefix}round)">`)
    .fill(pen.fade(sky, sky, low));
  pen.disc(x + radius * 0.35, y - radius * 0.45, radius * 0.2, "#fff7dc");
  pen
    .land(y + radius * 0.3, h * 0.12, 4, pen.fade(`${hill}90`, `${hill}20`))
    .land(y + radius * 0.62, h * 0.08, 3, hill, 0.3);
  branch(
    pen,
    [x - radius, y - radius * 0.5],
    [x + radius * 0.3, y + radius * 0.1],
    { wood: "#2b1d1a", petal, heart: "#ffe08a" },
    radius * 0.12,
  );
  // The group must close before the frame is drawn: half of the 3-unit stroke lies outside the
  // circle and would be clipped away.
  pen
    .mark("</g>")
    .ring(x, y, radius, frame, 3)
    .ring(x, y, radius + 4.5, frame, 0.8);
  return { ink, halo: wall, way: "across", side: "middle", room: 0.34 };
};

/** Lanterns over a river at night. */
export const lanterns: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, lamp, rim] = dice.one([
    ["#1c1030", "#6a2340", "#ff8a3c", "#ffd98f"],
    ["#081f2f", "#23566b", "#ffb347", "#fff0b8"],
    ["#3a0d12", "#a22c28", "#ffa14a", "#ffe6a3"],
  ] as const);
  pen.fill(pen.fade(top, low));
  const places = pen.dice.some([0.1, 0.26, 0.42, 0.58, 0.74, 0.9]);
  // One gradient, made before the loop and shared by the lanterns.
  const light = pen.glow(`${lamp}a0`, `${lamp}00`);
  places.forEach((place, i) => {
    // Size grows with the order in which dice.some returns the places: 0.045 of the shorter side
    // for the first, 0.056 for the second.
    const [x, size] = [w * place, Math.min(w, h) * (0.045 + i * 0.011)];
    // Even ones hang low and odd ones high, so no lantern is centred between 0.16 and 0.74 of the
    // height, where the title needs calm.
    const y = h * (i % 2 ? dice.between(0.04, 0.16) : dice.between(0.74, 0.92));
    pen.disc(x, y, size * 2.6, light);
    pen.box(x - size, y - size * 0.9, size * 2, size * 1.8, lamp, `rx="${n(size * 0.75)}"`);
    // Three ribs: the middle one is 1.6 sizes long, the outer two 1.4, so that they stay within
    // the rounded corners of a body 1.8 high.
    pen.line(
      `M${n(x)} ${n(y - size * 0.8)}v${n(size * 1.6)}M${n(x - size * 0.5)} ${n(y - size * 0.7)}v${n(size * 1.4)}M${n(x + size * 0.5)} ${n(y - size * 0.7)}v${n(size * 1.4)}`,
      rim,
      0.7,
    );
    pen.line(`M${n(x)} ${n(y + size)}v${n(size)}`, rim, 1.2);
  });
  return { ink: rim, halo: `${top}c0`, way: "down", side: "middle" };
};

/** A ringed planet among the stars. */
export const planet: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, light, dark, ring] = dice.one([
    ["#050a1e", "#1d3b6f", "#8fd3ff", "#1b3f80", "#cfe9ff"],
    ["#0d0618", "#4b1f5c", "#ffb199", "#7a2b5a", "#ffe0d2"],
    ["#03120f", "#0f4a47", "#c5f7d8", "#146056", "#e9fff2"],
    ["#120a06", "#5b2a15", "#ffd08a", "#9a4a1d", "#fff0d0"],
  ] as const);
  const [x, y, radius] = [w * dice.between(0.3, 0.7), h * 0.68, Math.min(w, h) * dice.between(0.27, 0.36)];
  pen.fill(pen.slant(top, top, low));
  pen
    .path(pen.scatter(60, [0, 0, w, h], dot(0.6)), "#ffffff99")
    .path(pen.scatter(9, [0, 0, w, h], dot(1.3)), "#ffffff");
  // The stars are already down, so the planet hides those behind it; its glow comes before the
  // disc for the same reason.
  pen.disc(x, y, radius * 1.3, pen.glow(`${light}60`, `${light}00`)).disc(x, y, radius, pen.slant(light, dark, top));
  const tilt = `transform="rotate(${n(dice.between(-28, -12))} ${n(x)} ${n(y)})"`;
  // The last flag of 0 takes the arc from left to right through the bottom, so just the front half
  // of the ring is drawn and it passes before the planet. With radius 100 and size 1.65 it spans
  // 330 units with a vertical radius of 39.6. The tilt then turns it about the planet's centre,
  // right side up.
  const arc = (size: number) =>
    `M${n(x - radius * size)} ${n(y)}a${n(radius * size)} ${n(radius * size * 0.24)} 0 0 0 ${n(radius * size * 2)} 0`;
  pen.line(arc(1.65), ring, 2.4, tilt).line(arc(1.45), ring, 1, `${tilt} opacity=".7"`);
  return { ink: "#ffffff", halo: `${top}a0`, way: "across", side: "middle", face: "hei" };
};

/** Peaks that float above the clouds, and a sword of light. */
export const immortals: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, rock, gold] = dice.one([
    ["#0f4a5a", "#d6efe6", "#17353f", "#ffe9a6"],
    ["#2a2f6b", "#e4d3ee", "#1f1f4a", "#ffe3b0"],
    ["#7a3b1e", "#fbe6bb", "#4a2413", "#fff6d0"],
    ["#1a5b4c", "#f2f1cf", "#143a33", "#fff1a8"],
  ] as const);
  pen.fill(pen.fade(top, low));
  const [x, y, radius] = [w * 0.5, h * 0.45, Math.min(w, h) * 0.36];
  for (const [size, width] of [
    [1, 1.4],
    [0.9, 0.6],
    [0.66, 0.8],
  ] as const)
    pen.ring(x, y, radius * size, gold, width, 'opacity=".6"');
  // Twenty-four short ticks 0.2618 radians apart, which is 15 degrees, make a full turn. They run
  // from 0.92 to 0.98 of the radius and so fit between the rings at 0.9 and 1.
  const rays = Array.from({ length: 24 }, (_, i) => {
    const [sin, cos] = [Math.sin(i * 0.2618), Math.cos(i * 0.2618)];
    return `M${n(x + radius * 0.92 * sin)} ${n(y + radius * 0.92 * cos)}L${n(x + radius * 0.98 * sin)} ${n(y + radius * 0.98 * cos)}`;
  });
  pen.line(rays.join(""), gold, 1.4, 'opacity=".7"');
  // The blade is 8 units wide: from the tip it widens by 4 to each side over a tenth of the
  // height, then runs straight down to 0.74.
  pen.path(
    `M${n(x)} ${n(h * 0.04)}l4 ${n(h * 0.1)}V${n(h * 0.74)}h-8V${n(h * 0.14)}Z`,
    pen.fade("#ffffff", `${gold}30`),
    'opacity=".6"',
  );
  // A rock rises 1.9 times wide above its middle line and hangs 1.3 times below it. With wide = 40
  // the peak is 76 up and the lower tip 52 down.
  for (const place of [0.08, 0.9, 0.3, 0.72]) {
    const [px, py, wide] = [w * place, h * dice.between(0.72, 0.84), w * dice.between(0.11, 0.18)];
    pen.path(
      `M${n(px - wide)} ${n(py)}Q${n(px - wide * 0.4)} ${n(py - wide * 0.6)} ${n(px - wide * 0.1)} ${n(py - wide * 1.9)}Q${n(px + wide * 0.5)} ${n(py - wide * 0.8)} ${n(px + wide)} ${n(py)}Q${n(px + wide * 0.2)} ${n(py + wide * 0.9)} ${n(px)} ${n(py + wide * 1.3)}Q${n(px - wide * 0.3)} ${n(py + wide * 0.7)} ${n(px - wide)} ${n(py)}`,
      pen.fade(rock, `${rock}90`),
    );
  }
  // Comes after the rocks so that it veils their undersides; without it they would hang in plain
  // air.
  mist(pen, h * 0.76, h, 9, "#ffffff90", h * 0.032);
  birds(pen, w * 0.1, h * 0.3, w * 0.035, "#ffffff");
  return { ink: "#ffffff", halo: `${top}cc`, way: "down", side: "middle" };
};

/** Rain on the street, and one umbrella. */
export const rain: Scene = (pen) => {
  const { w, h, dice } = pen;
  const [top, low, dark, umbrella] = dice.one([
    ["#51677a", "#b9c7cf", "#26323d", "#c8453b"],
    ["#3d4a5c", "#9fb3c4", "#1c2530", "#e8b23e"],
    ["#5b5470", "#cbbfd0", "#2b2638", "#e7e2f2"],
  ] as const);
  pen.fill(pen.fade(top, low)).box(0, h * 0.86, w, h * 0.14, pen.fade(`${dark}66`, `${dark}cc`));
  const [x, foot, size] = [w * dice.between(0.35, 0.65), h * 0.9, h * 0.26];
  pair(pen, x, foot, size, dark);
  // The canopy spans 1.24 sizes and its top lies about 1.3 above the feet, as a quadratic curve
  // rises halfway to its control point. Three scallops lead back along the rim: 0.41 + 0.42 + 0.41
  // = 1.24, so the outline meets its start. If the span changes, they must change too.
  pen.path(
    `M${n(x - size * 0.62)} ${n(foot - size * 0.98)}Q${n(x)} ${n(foot - size * 1.62)} ${n(x + size * 0.62)} ${n(foot - size * 0.98)}q${n(-size * 0.2)} ${n(-size * 0.09)} ${n(-size * 0.41)} 0q${n(-size * 0.2)} ${n(-size * 0.09)} ${n(-size * 0.42)} 0q${n(-size * 0.2)} ${n(-size * 0.09)} ${n(-size * 0.41)} 0`,
    umbrella,
  );
  // Drawn last, so that rain falls in front of the couple and the umbrella. A streak goes 3 left
  // and 12 down, hence an area that begins above the sheet and runs beyond its right edge.
  pen.line(
    pen.scatter(60, [0, -10, w + 20, h], (rx, ry) => `M${n(rx)} ${n(ry)}l-3 12`),
    "#ffffff",
    0.7,
    'opacity=".5"',
  );
  return { ink: "#ffffff", halo: `${top}cc`, way: "across", side: "middle", face: dice.one(["hei", "song"]) };
};
