import { device } from "#platform/device.ts";

const MIN_WIDTH = 300;
const MAX_WIDTH = 3000;
const DESIGN_WIDTH = 375;

const factors = { ppx: 1, rpx: 1, spx: 1, dpx: 1 };
let screenWidth = DESIGN_WIDTH;

const floorTo = (value: number, step: number) => Math.floor(value * step) / step;

/** Sizes go down to what a screen can show: two decimals below 1, one below 32, whole numbers from there on. */
function roundUnit(value: number) {
  if (value < 1) return floorTo(value, 100);
  if (value < 32) return floorTo(value, 10);
  return Math.floor(value);
}

function rawPpx(width: number) {
  if (width > 1000) return 1.4 + (8 * (width - 1000)) / 1500 / 16;
  if (width > 750) return 1.3 + (8 * (width - 750)) / 1250 / 16;
  if (width > 450) return 1.2 + (4 * (width - 450)) / 750 / 16;
  return width / DESIGN_WIDTH;
}

/** Recomputes the factors when the screen's width has changed; the hairline is fixed once. */
function syncUnits() {
  const { innerWidth: width, devicePixelRatio: ratio } = globalThis;
  if (!(width >= MIN_WIDTH && width <= MAX_WIDTH)) return;
  if (ratio !== 1 && factors.spx === 1) factors.spx = roundUnit((Math.round(0.4 * ratio) || 1) / ratio);
  if (width === screenWidth) return;
  screenWidth = width;
  factors.ppx = roundUnit(rawPpx(width));
  factors.rpx = roundUnit(width / DESIGN_WIDTH);
  factors.dpx = device.isAndroid ? factors.ppx : 1;
}

const converter = (unit: keyof typeof factors) => (size: number) => {
  syncUnits();
  return roundUnit(size * factors[unit]);
};

/** The general unit: grows with the screen, more slowly on large ones. In CSS: `16ppx`. */
export const ppx = converter("ppx");
/** Strictly proportional to the screen's width. */
export const rpx = converter("rpx");
/** A hairline. In CSS: `1spx`. */
export const spx = converter("spx");
/** As `ppx` on Android, as written elsewhere. */
export const dpx = converter("dpx");

/** Gives the factors to the style sheets, now and whenever the window changes. */
export function provideUnits() {
  screenWidth = 0;
  const write = () => {
    syncUnits();
    for (const [unit, factor] of Object.entries(factors)) {
      document.documentElement.style.setProperty(`--${unit}`, `${factor}px`);
    }
  };
  write();
  addEventListener("resize", write);
}
