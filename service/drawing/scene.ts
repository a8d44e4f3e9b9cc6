import type { Pen } from "./pen.ts";

/** How a title is set on a scene so that it can be read there. */
export interface Lettering {
  ink: string;
  /** The rim around each character that keeps it apart from the picture. */
  halo: string;
  way: "down" | "across";
  side: "left" | "middle" | "right";
  face?: "song" | "hei";
  /** The paper that the title is printed on, where the picture leaves no calm place. */
  label?: string;
  /** The share of the height that lines across may take. */
  room?: number;
}

/** Draws a background over the whole sheet. */
export type Scene = (pen: Pen) => Lettering;
