/** A length as a style sheet gives it to the browser, such as `ppx(16)` or "100%". It follows the window by itself. */
export type Size = string;

/** Rounded down to what a screen can show: two decimals below 1, one below 32, whole pixels from there on. */
function inSteps(size: number) {
  const exact = `${size} * var(--ppx) + 0.001px`; // without this sliver, rounding down can lose a whole step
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

const times =
  (unit: string) =>
  (size: number): Size =>
    `calc(${size} * var(--${unit}))`;

// The units of the drawing, which is 375 wide. Most sizes stand in style sheets, as `16ppx`; these are for the others.

/** The responsive unit for most sizes: it grows with the screen, more slowly on large ones. */
export const ppx = (size: number): Size => (size < 0 ? `calc(-1 * ${inSteps(-size)})` : size ? inSteps(size) : "0px");
/** Strictly proportional to the screen's width. */
export const rpx = times("rpx");
/** A hairline. */
export const spx = times("spx");
/** As `ppx` on Android, as written elsewhere. */
export const dpx = times("dpx");
