import { Dice } from "../dice.ts";
import { Pen } from "./pen.ts";
import { scenes } from "./scenes.ts";
import { entitle } from "./title.ts";

export function drawCover(title: string, author: string, looks: readonly string[], seed: string, prefix?: string) {
  const dice = new Dice(seed);
  const pen = new Pen(180, 240, dice, prefix);
  entitle(pen, title, author, scenes[dice.one(looks)]!(pen));
  return pen.svg();
}
