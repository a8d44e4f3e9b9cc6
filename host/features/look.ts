import type { Feature } from "../page/feature.ts";
import { themes } from "../page/themes.ts";

/** Theme and fonts. */
export default {
  channels: {
    "theme.channel": { "theme.data": (_data, { settings }) => ({ theme: themes[settings.theme] }) },
    "font.channel": { "font.get": () => ({ fontAvailable: false, HYQiHPath: "", HYQiHLightPath: "" }) },
  },
} satisfies Feature;
