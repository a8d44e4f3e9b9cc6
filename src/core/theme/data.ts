/*
 * Turns the flat map of a theme into checked, typed data with the gaps filled. `fromJson` passes
 * the map to one reader for each group of keys, and these go through `read`, which refuses values
 * of the wrong kind; gradients have a check of their own. Any fault throws before an object is
 * returned, so a caller gets a whole theme or none. The key lists also serve `showTheme`, which
 * writes a custom property for each of their names.
 */
import type { Theme } from "#wire/theme.ts";
import { darkTheme, lightTheme } from "./default.ts";
import { type Color, StringColor } from "./string_color.ts";

/**
 * `as const` keeps the literal names, from which the type of the read colours is made, and
 * `satisfies` rejects a name that `Theme` lacks. A key added here is both read and shown to the
 * style sheets.
 */
export const COLOR_KEYS = [
  "primary1",
  "primary2",
  "secondary1",
  "secondary2",
  "tertiary1",
  "tertiary2",
  "primaryBgColor1",
  "primaryBgColor2",
  "secondaryBgColor1",
  "secondaryBgColor2",
  "maskColor1",
  "maskColor2",
  "maskColor3",
  "borderColor1",
  "color1",
  "color2",
  "color3",
  "color4",
  "color5",
  "color6",
] as const satisfies (keyof Theme)[];

/**
 * Kept apart from the colours because each value is a list, and because a missing one refuses the
 * theme.
 */
export const GRADIENT_KEYS = [
  "primaryLinear1",
  "primaryLinear2",
  "secondaryLinear1",
  "secondaryLinear2",
  "rankLinear1",
  "rankLinear2",
  "rankLinear3",
  "rankLinear4",
  "memberLinear1",
  "memberLinear2",
] as const satisfies (keyof Theme)[];

/** The tabs of the main screen and the names of their icons. */
const TAB_ICONS = { Bookshelf: "shelf", Store: "books", Community: "sns", Welfare: "free", My: "profile" };

type Tab = keyof typeof TAB_ICONS;
/**
 * The animated icon alone is optional; the other two always have a built-in picture to fall back
 * on.
 */
type TabIcons = { readonly [icon in `tabBarImgNav${Tab}` | `tabBarImgNav${Tab}On`]: string } & {
  /** The animated icon, when the theme has one. */
  readonly [icon in `tabBarImgNav${Tab}Webp`]?: string;
};
/**
 * Pairs the names that `typeof` gives with their types, so that `read` returns the type that
 * matches the kind it checked.
 */
type Kinds = { boolean: boolean; number: number; string: string };

/** The app may send something else than the contract says. */
function read<Kind extends keyof Kinds>(json: Theme, key: keyof Theme, kind: Kind): Kinds[Kind] | undefined {
  // A null counts as missing, like a key that isn't there, so the callers' `??` fallbacks cover
  // both.
  const value = json[key] ?? undefined;
  if (value !== undefined && typeof value !== kind) throw new TypeError(`theme: "${key}" is no ${kind}`);
  return value as Kinds[Kind] | undefined;
}

function required<Value>(value: Value | undefined, key: string) {
  // Compares with undefined alone, so a flag that is false passes as given.
  if (value === undefined) throw new TypeError(`theme: "${key}" is missing`);
  return value;
}

function readColors(json: Theme) {
  // A missing colour reaches `StringColor.from` as undefined and becomes white, while a malformed
  // one throws.
  const colors = COLOR_KEYS.map((key) => [key, StringColor.from(read(json, key, "string"))]);
  return Object.fromEntries(colors) as Readonly<Record<(typeof COLOR_KEYS)[number], Color>>;
}

function readGradients(json: Theme) {
  const gradients = GRADIENT_KEYS.map((key) => {
    const texts = json[key];
    // A missing gradient is no array either, so it fails here instead of falling back to a colour.
    if (!Array.isArray(texts) || texts.some((text) => typeof text !== "string"))
      throw new TypeError(`theme: "${key}" is no list of colours`);
    return [key, StringColor.fromMultiple(texts)];
  });
  return Object.fromEntries(gradients) as Readonly<Record<(typeof GRADIENT_KEYS)[number], readonly Color[]>>;
}

function readTabIcons(json: Theme, isDefault?: boolean) {
  const icons: Record<string, string | undefined> = {};
  for (const [tab, icon] of Object.entries(TAB_ICONS)) {
    // For `My` the keys are `tabBar.img.nav-my`, then the same with `-a` for the chosen tab and
    // with `-webp` for the animation.
    const key = `tabBar.img.nav-${tab.toLowerCase() as Lowercase<Tab>}` as const;
    const path = `resources/icons/icon_tabbar_${icon}`;
    // The tab's own flag wins, even when it is false. `isDefault` is needed only for a tab without
    // one, and the theme is refused when both are missing.
    const isAnimated = required(read(json, `${key}-webp`, "boolean") ?? isDefault, "isDefault");
    icons[`tabBarImgNav${tab}`] = read(json, key, "string") ?? `resources/icons/icon_tabbar.svg#${icon}`;
    icons[`tabBarImgNav${tab}On`] = read(json, `${key}-a`, "string") ?? `${path}_on.png`;
    // The map only says whether the tab is animated; the picture itself is always the built-in
    // one.
    icons[`tabBarImgNav${tab}Webp`] = isAnimated ? `${path}.webp` : undefined;
  }
  return icons as TabIcons;
}

function readTabBarColors(json: Theme, isDark: boolean, hasPicture: boolean) {
  // The second key is read only when the first is missing, and white remains when neither is
  // there.
  const color = (key: keyof Theme, instead?: keyof Theme) =>
    StringColor.from(read(json, key, "string") ?? (instead && read(json, instead, "string")));
  // Alpha zero lets the bar's picture show through; a coloured background or border is not even
  // read then.
  const clear: Color = "#00000000";
  return {
    tabBarBgColor: hasPicture ? clear : color(isDark ? "primaryBgColor1" : "tabBar.bgColor"),
    tabBarBorderColor: hasPicture ? clear : color("tabBar.borderColor", "borderColor1"),
    tabBarColor: color("tabBar.color", "color2"),
  };
}

/** Reads the flat map that a host sends for a theme; fails when a flag or a gradient is missing or a value is of the wrong kind. */
function fromJson(json: Theme) {
  // Stays undefined when missing, so that `readTabIcons` can tell that from false.
  const isDefault = read(json, "isDefault", "boolean");
  const isDark = required(read(json, "isDark", "boolean"), "isDark");
  // `||` rather than `??` makes an empty text count as no picture, which keeps the bar's colours.
  const picture = read(json, "tabBar.img.bgImg", "string") || undefined;
  const colors = readColors(json);
  // `tertiaryBgColor1` is not read from the map: it is black in a dark theme and otherwise repeats
  // `tertiary1`.
  return {
    isDefault: isDefault ?? false,
    isDark,
    tabBarHeight: read(json, "tabBar.data.height", "number") ?? 49,
    tabBarIconWidth: read(json, "tabBar.data.iconWidth", "number") ?? 40,
    tabBarIconHeight: read(json, "tabBar.data.iconHeight", "number") ?? 40,
    tabBarImgBgImg: picture,
    ...readTabBarColors(json, isDark, picture !== undefined),
    ...readTabIcons(json, isDefault),
    ...colors,
    tertiaryBgColor1: isDark ? ("#000000" as const) : colors.tertiary1,
    ...readGradients(json),
  };
}

/** The look of the module. In style sheets each colour is a custom property of the same name: `var(--color1)`. */
export type ZqThemeData = ReturnType<typeof fromJson>;

/**
 * Shares its name with the type, so one import brings both. Each call builds a new object from the
 * map.
 */
export const ZqThemeData = {
  fromJson,
  defaultDay: () => fromJson(lightTheme),
  defaultDark: () => fromJson(darkTheme),
  fallback: () => fromJson(lightTheme),
};
