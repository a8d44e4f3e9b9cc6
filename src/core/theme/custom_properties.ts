import { COLOR_KEYS, GRADIENT_KEYS, ZqThemeData } from "./data.ts";

const KEYS = [...COLOR_KEYS, "tertiaryBgColor1", "tabBarBgColor", "tabBarBorderColor", "tabBarColor"] as const;
const isClear = (color: string) => color.length === 9 && color.endsWith("00");

/** The colours that fade, by the names of their custom properties. A gradient is a list of two of them. */
function fadingColors(data: ZqThemeData) {
  const stops = GRADIENT_KEYS.flatMap((key) => data[key].slice(0, 2).map((color, i) => [`--${key}-${i + 1}`, color]));
  return [...KEYS.map((key) => [`--${key}`, data[key]]), ...stops] as [name: string, color: string][];
}

/** Makes the theme's colours known to the browser as colours, so that they can fade; until a theme is shown they are the day's. */
export function registerColors() {
  for (const [name, initialValue] of fadingColors(ZqThemeData.fallback()))
    CSS.registerProperty({ name, syntax: "<color>", inherits: true, initialValue });
  CSS.registerProperty({ name: "--tint", syntax: "<percentage>", inherits: true, initialValue: "100%" });
}

/** A border that comes or goes does so at once: half a border looks like a fault. */
function borderFade(data: ZqThemeData, duration: number) {
  const before = getComputedStyle(document.documentElement).getPropertyValue("--tabBarBorderColor");
  if (isClear(data.tabBarBorderColor)) return "0ms";
  return /, 0\)$/.test(before) ? `0ms ${duration / 2}ms` : `${duration}ms linear`;
}

/** Gives the theme to the style sheets; what they draw with it fades without a render. */
export function showTheme(data: ZqThemeData, duration = 0) {
  const { style } = document.documentElement;
  const colors = fadingColors(data);
  const fades = colors.map(([name]) => `${name} ${duration}ms linear`);
  style.transition = [
    ...fades,
    `--tint ${duration}ms linear`,
    `--tabBarBorderColor ${borderFade(data, duration)}`,
  ].join();
  for (const [name, color] of colors) style.setProperty(name, color);
  for (const key of GRADIENT_KEYS) {
    const stops = data[key].length === 2 ? [`var(--${key}-1)`, `var(--${key}-2)`] : data[key];
    style.setProperty(`--${key}`, stops.join());
  }
  // How much shows of a pale colour that is no theme's own: `color-mix(in srgb, … var(--tint), transparent)`.
  style.setProperty("--tint", data.isDark ? "10%" : "100%");
  style.setProperty("--tabBarHeight", `${data.tabBarHeight}px`);
  style.colorScheme = data.isDark ? "dark" : "light";
}
