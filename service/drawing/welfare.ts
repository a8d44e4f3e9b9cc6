/*
 * Draws a small banner as an SVG: a slanting pink ground, two pale discs around one centre, two
 * strips of land and scattered stars, each layer over the one before.
 */
import { Dice } from "../dice.ts";
import { n, Pen } from "./pen.ts";

/** What lies behind the heading of the day's tasks. */
export function drawWelfare() {
  const [width, height] = [343, 112];
  const pen = new Pen(width, height, new Dice("welfare"));
  pen.fill(pen.slant("#ff9fc3", "#ff6a90"));
  pen.disc(width * 0.78, height * 0.55, 74, "#ffffff", 'opacity=".14"');
  pen.disc(width * 0.78, height * 0.55, 50, "#ffffff", 'opacity=".14"');
  pen.land(height * 0.86, 18, 5, "#ffffff24", 0.1);
  pen.land(height * 0.96, 14, 4, "#ffffff38", 0.1);
  // A four-pointed star that reaches 5 units from its centre each way.
  const star = (x: number, y: number) =>
    `M${n(x)} ${n(y - 5)}l1.4 3.6 3.6 1.4-3.6 1.4-1.4 3.6-1.4-3.6-3.6-1.4 3.6-1.4Z`;
  return pen.path(pen.scatter(9, [120, 8, 210, 60], star), "#ffffff", 'opacity=".6"').svg();
}
