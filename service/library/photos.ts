import { Dice } from "../dice.ts";
import { Pen } from "../drawing/pen.ts";
import { scenes } from "../drawing/scenes.ts";

const WIDTH = 360;

/** What readers put into their posts: "moon-3_1080x1440.jpg" is a picture of the moon in that size. */
export function drawPhoto(name: string, share = 1) {
  const [, look = "", width = "0", height = "0"] = /^(\w+?)(?:-\w+)?_(\d+)x(\d+)\./i.exec(name) ?? [];
  const scene = scenes[look];
  if (!scene || !Number(width)) return;
  const pen = new Pen(WIDTH, (WIDTH * Number(height)) / Number(width), new Dice(name));
  scene(pen);
  const size = `width="${Number(width) * share}" height="${Number(height) * share}"`;
  return pen.svg().replace(/width="[\d.]+" height="[\d.]+"/, size);
}
