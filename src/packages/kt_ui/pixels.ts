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

/**
 * A size of the drawing in pixels, as the window is at this moment: for code that reckons with scroll positions or a
 * canvas. What is drawn takes its sizes from style sheets or `units.ts` and follows the window.
 */
export function pixelsNow(size: number, unit: keyof typeof factors = "ppx") {
  syncUnits();
  return roundUnit(size * factors[unit]);
}

const covered = (side: string) => `var(--safe-area-inset-${side}, env(safe-area-inset-${side}, 0px))`;
/** By how much narrower a page is than the screen: beside it a phone on its side may have its camera. */
const BESIDE = `(${covered("left")} + ${covered("right")})`;

/** Gives the factors to the style sheets, now and whenever the window changes. */
export function provideUnits() {
  screenWidth = 0;
  const write = () => {
    syncUnits();
    for (const [unit, factor] of Object.entries(factors)) {
      const size = unit === "rpx" ? `calc(${factor}px - ${BESIDE} / ${DESIGN_WIDTH})` : `${factor}px`;
      document.documentElement.style.setProperty(`--${unit}`, size);
    }
  };
  write();
  addEventListener("resize", write);
}
