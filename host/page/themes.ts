/*
 * Holds the colour tables that the host can hand over as themes, keyed by id in one record. They
 * are built in layers: the gradients are spread into the day table, and the other tables spread
 * the day table and then replace single colours. In these layers a later key wins, so the order of
 * spreads and keys decides the result.
 */
import type { Theme } from "../../wire/theme.ts";
import { tabBar } from "./plum.ts";

/**
 * Each entry is a pair of colour stops. The dark table takes these pairs unchanged by way of the
 * day table.
 */
const linears = {
  primaryLinear1: ["#FF98C2", "#FF6188"],
  primaryLinear2: ["#E7C696", "#D2AB71"],
  secondaryLinear1: ["#FF6188", "rgba(255, 97, 136, 0)"],
  secondaryLinear2: ["#FFD6DF", "rgba(255, 214, 223, 0)"],
  rankLinear1: ["#BF92FF", "#E9C2FF"],
  rankLinear2: ["#DA79FE", "#FFC2F4"],
  rankLinear3: ["#FE79E2", "#FFC2D4"],
  rankLinear4: ["#FE79AF", "#FFC2D0"],
  memberLinear1: ["#FF3F84", "#FFA87C"],
  memberLinear2: ["#F12556", "#FF6CE8"],
};

/**
 * The base of the other themes: a colour changed here also changes wherever it isn't replaced. For
 * example, `primary1` is "#FF6188" in the dark theme too.
 */
const day = {
  isDefault: true,
  isDark: false,
  primary1: "#FF6188",
  primary2: "#A3834B",
  secondary1: "#FF98C2",
  secondary2: "#D2AB71",
  tertiary1: "#FFF6F8",
  tertiary2: "#F2EADA",
  primaryBgColor1: "#FFF",
  primaryBgColor2: "#F7F6F7",
  secondaryBgColor1: "#FFF",
  secondaryBgColor2: "#F7F6F7",
  maskColor1: "rgba(0,0,0,.2)",
  maskColor2: "rgba(0,0,0,.5)",
  maskColor3: "rgba(255,97,136,.5)",
  borderColor1: "#DDD",
  color1: "#111",
  color2: "#4A4A4A",
  color3: "#78757A",
  color4: "#9B9B9B",
  color5: "#C6C1C8",
  color6: "#FFF",
  ...linears,
};

/**
 * The spread has to come first, or the day's values would win: `color1` goes from "#111" to
 * "#FFF". `isDefault` isn't replaced, so it stays true here.
 */
const dark = {
  ...day,
  isDark: true,
  tertiary1: "#332E2F",
  tertiary2: "#33312E",
  primaryBgColor1: "#1A1718",
  primaryBgColor2: "#332D2F",
  secondaryBgColor1: "#262223",
  secondaryBgColor2: "#4D4447",
  maskColor1: "rgba(0,0,0,.7)",
  maskColor2: "rgba(0,0,0,.8)",
  maskColor3: "rgba(0,0,0,.8)",
  borderColor1: "#666",
  color1: "#FFF",
  color2: "#CCC",
  color3: "#999",
  color4: "#666",
  color5: "#4A4A4A",
};

/** A decoration theme as the app's shop sells them: colours and the pictures of the tab bar. */
const plum = {
  ...day,
  isDefault: false,
  primary1: "#C9486F",
  secondary1: "#E58AA6",
  tertiary1: "#FDF0F3",
  primaryBgColor1: "#FFFBFA",
  primaryBgColor2: "#FBF1F2",
  borderColor1: "#EAD3D9",
  color1: "#3A2129",
  color2: "#6B4653",
  primaryLinear1: ["#F0A3BA", "#C9486F"],
  ...tabBar,
};

/** The themes that the app can hand over, with those that it has downloaded. */
export const themes: Record<string, Theme> = { day, dark, plum };
