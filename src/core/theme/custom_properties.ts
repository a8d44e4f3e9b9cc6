import { COLOR_KEYS, GRADIENT_KEYS, type ZqThemeData } from "./data.ts";

const KEYS = [...COLOR_KEYS, "tertiaryBgColor1", "tabBarBgColor", "tabBarBorderColor", "tabBarColor"] as const;

/** Gives the theme to the style sheets, by the names of its keys. A gradient is a list of colours. */
export function showTheme(data: ZqThemeData) {
  const { style } = document.documentElement;
  for (const key of KEYS) style.setProperty(`--${key}`, data[key]);
  for (const key of GRADIENT_KEYS) style.setProperty(`--${key}`, data[key].join());
  // How much shows of a pale colour that is no theme's own: `color-mix(in srgb, … var(--tint), transparent)`.
  style.setProperty("--tint", data.isDark ? "10%" : "100%");
  style.setProperty("--tabBarHeight", `${data.tabBarHeight}px`);
  style.colorScheme = data.isDark ? "dark" : "light";
}
