import type { Plugin } from "postcss";
import { dpx, ppx as general, rpx, spx } from "./units.ts";

const UNITS = { ppx: general, rpx, spx, dpx };

/** Lets style sheets write the units of `units.ts`, above all sizes of the drawing (`16ppx`) and hairlines (`1spx`). */
export const ppx: Plugin = {
  postcssPlugin: "ppx",
  Declaration(rule) {
    if (!/\d[prsd]px/.test(rule.value)) return;
    rule.value = rule.value.replace(/(-?\d*\.?\d+)([prsd]px)/g, (_, size, unit: keyof typeof UNITS) =>
      UNITS[unit](Number(size)),
    );
  },
};
