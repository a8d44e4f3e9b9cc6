import { STATUS_BAR_CHANNEL } from "../../wire/status_bar.ts";
import type { Feature } from "../page/feature.ts";

/** Theme, fonts and the phone's own bars. This phone has no fonts of its own: the browser's stand in. */
export default {
  channels: {
    "theme.channel": { "theme.data": (_data, { theme }) => ({ theme }) },
    [STATUS_BAR_CHANNEL]: { style: (icons, host) => host.setStatusBar(icons) },
    "com.kostra.native_font_adapter": { "": () => null },
    "font.channel": { "font.get": () => ({ fontAvailable: false, HYQiHPath: "", HYQiHLightPath: "" }) },
  },
} satisfies Feature;
