import { Dice } from "../dice.ts";
import { Pen } from "./pen.ts";
import type { Scene } from "./scene.ts";
import * as nature from "./scenes/nature.ts";
import * as places from "./scenes/places.ts";
import * as shapes from "./scenes/shapes.ts";
import { entitle } from "./title.ts";

export const scenes: Record<string, Scene> = { ...nature, ...places, ...shapes };

export function drawCover(title: string, author: string, looks: readonly string[], seed: string) {
  const dice = new Dice(seed);
  const pen = new Pen(180, 240, dice);
  entitle(pen, title, author, scenes[dice.one(looks)]!(pen));
  return pen.svg();
}
