import type { Plugin } from "postcss";

/** The size in running pixels, rounded down in the same steps as `ppx()` rounds in code. */
function inPixels(size: number) {
  const exact = `${size} * var(--ppx) + 0.001px`; // without the sliver a whole step can fall below itself
  const step =
    size < 1.25
      ? "0.01px"
      : size < 15
        ? "0.1px"
        : size >= 40
          ? "1px"
          : `clamp(0.1px, (${exact} - 32px) * 99999 + 1px, 1px)`;
  return `round(down, ${exact}, ${step})`;
}

/** Lets style sheets write the units of `units.ts`, above all sizes of the drawing (`16ppx`) and hairlines (`1spx`). */
export const ppx: Plugin = {
  postcssPlugin: "ppx",
  Declaration(rule) {
    if (!/\d[prsd]px/.test(rule.value)) return;
    rule.value = rule.value
      .replace(/(-?\d*\.?\d+)ppx/g, (_, size) =>
        Number(size) < 0 ? `calc(-1 * ${inPixels(-size)})` : inPixels(Number(size)),
      )
      .replace(/(-?\d*\.?\d+)([rsd]px)/g, "calc($1 * var(--$2))");
  },
};
