/*
 * Draws one tree as an SVG from back to front: hill, trunk, then either two leaves or a crown with
 * blossoms. Height, thickness, reach and the number of blossoms all grow evenly with the stage.
 */
import { Dice } from "../dice.ts";
import { dot, n, Pen } from "./pen.ts";

const [WIDTH, HEIGHT] = [750, 580];
const GROUND = HEIGHT - 70;

/** A tree that has grown so many times: from a sprout to one in full blossom. */
export function drawTree(stage: number) {
  const pen = new Pen(WIDTH, HEIGHT, new Dice("reading tree"));
  const middle = WIDTH / 2;
  // The hill ends within the picture: screens can be wider.
  pen.path(`M0 ${HEIGHT}Q${middle} ${GROUND - 88} ${WIDTH} ${HEIGHT}Z`, pen.fade("#bfe3cf", "#bfe3cf00"));
  const high = 50 + stage * 36; // the last crown just fits
  const top = GROUND - high;
  const thick = 5 + stage * 3;
  // The trunk narrows from twice `thick` at the ground to 4 at the top. At stage 3 it is 28 wide
  // at its foot and 158 high.
  pen.path(
    `M${n(middle - thick)} ${GROUND}Q${n(middle - thick / 3)} ${n(GROUND - high / 2)} ${middle - 2} ${top}h4Q${n(middle + thick / 3)} ${n(GROUND - high / 2)} ${n(middle + thick)} ${GROUND}Z`,
    "#a98467",
  );
  // A sprout has two mirrored leaves and returns here, before any crown is drawn.
  if (!stage) {
    const leaf = (side: 1 | -1) =>
      `M${middle} ${top}q${side * 12} -34 ${side * 50} -30q${side * -8} 34 ${side * -50} 30Z`;
    return pen.path(leaf(1) + leaf(-1), "#7cc8a4").svg();
  }
  const reach = 40 + stage * 19;
  const crown = (count: number, size: number, paint: string) => {
    const puffs = Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * 2 * Math.PI;
      // Only the sideways distance is rolled; the height is held to 0.55 of the reach, which makes
      // the crown wider than tall.
      const x = middle + Math.cos(angle) * reach * pen.dice.between(0.55, 0.95);
      return dot(size * pen.dice.between(0.8, 1.1))(x, top + Math.sin(angle) * reach * 0.55);
    });
    pen.path(puffs.join(""), paint);
  };
  crown(9, reach * 0.55, "#5db48c");
  crown(7, reach * 0.5, "#7cc8a4");
  // Fills the middle that the two rings of puffs leave open.
  pen.path(dot(reach * 0.62)(middle, top), "#7cc8a4");
  const box: [number, number, number, number] = [middle - reach, top - reach * 0.7, reach * 2, reach * 1.3];
  pen.path(pen.scatter(stage * 7, box, dot(5 + stage * 0.6)), "#ff98c2");
  pen.path(pen.scatter(stage * 5, box, dot(4 + stage * 0.5)), "#ffe3eb");
  return pen.svg();
}
