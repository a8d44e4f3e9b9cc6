/*
 * Draws a picture as the background of a square span, or nothing without an address.
 */
import { ppx } from "#packages/kt_ui/units.ts";
import { fitOf } from "../services/fit.ts";
import css from "./picture_box.module.css";

/** A picture in a square. */
export function PictureBox({ side, url }: { side: number; url?: string }) {
  if (!url) return null;
  // The quotes from JSON.stringify keep a bracket or space in the address from ending url() early.
  const style = { width: ppx(side), height: ppx(side), backgroundImage: `url(${JSON.stringify(url)})` };
  return <span className={css.picture} style={{ ...style, backgroundSize: fitOf(side, url) }} />;
}
