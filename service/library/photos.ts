import { Dice } from "../dice.ts";
import { Pen } from "../drawing/pen.ts";
import { scenes } from "../drawing/scenes.ts";

const WIDTH = 360;
/** What is so many times higher than wide shows several scenes, one below the other as in a comic. */
const LONG = 3;

/** What readers put into their posts: "moon-3_1080x1440.jpg" is a picture of the moon in that size. */
export function drawPhoto(name: string, share = 1) {
  const [, look = "", width = "0", height = "0"] = /^(\w+?)(?:-\w+)?_(\d+)x(\d+)\./i.exec(name) ?? [];
  const scene = scenes[look];
  if (!scene || !Number(width)) return;
  const ratio = Number(height) / Number(width);
  const count = ratio > LONG ? Math.round(ratio) : 1;
  const step = (WIDTH * ratio) / count;
  const sheets = Array.from({ length: count }, (_, i) => {
    const pen = new Pen(WIDTH, step, new Dice(i ? `${name} ${i}` : name), `s${i}-`);
    scene(pen);
    return pen.svg().replace("<svg", `<svg y="${i * step}"`);
  });
  const size = `width="${Number(width) * share}" height="${Number(height) * share}"`;
  const box = `viewBox="0 0 ${WIDTH} ${WIDTH * ratio}" preserveAspectRatio="none"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} ${box}>${sheets.join("")}</svg>`;
}
