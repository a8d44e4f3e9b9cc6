import type { Feature } from "../page/feature.ts";
import { themes } from "../page/themes.ts";

/** Theme and fonts. This phone has no fonts of its own: the browser's stand in. */
export default {
  channels: {
    "theme.channel": { "theme.data": (_data, { settings }) => ({ theme: themes[settings.theme] }) },
    "com.kostra.native_font_adapter": { "": () => null },
    "font.channel": { "font.get": () => ({ fontAvailable: false, HYQiHPath: "", HYQiHLightPath: "" }) },
  },
} satisfies Feature;
