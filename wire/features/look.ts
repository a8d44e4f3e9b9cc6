import type { Connectivity } from "../connectivity.ts";
import type { SafeArea } from "../host_start.ts";
import type { StatusBarStyle } from "../status_bar.ts";
import type { Theme } from "../theme.ts";

declare module "../contract.ts" {
  interface AppChannels {
    "theme.channel": { "theme.data"(): { theme?: Theme } };
    /** Android: the files of the interface's fonts, at addresses that the web view can load. */
    "font.channel": { "font.get"(): { fontAvailable: boolean; HYQiHPath: string; HYQiHLightPath: string } | null };
    /** The file of a font that the module does not carry, which the data names as JSON: `{ familyName }`. */
    "com.kostra.native_font_adapter": { ""(request: Uint8Array): ArrayBuffer | null };
    /** How the phone's bars are to look. */
    status_bar: { style(icons: StatusBarStyle): void };
  }
  interface ModuleChannels {
    "theme.channel": { "theme.changed"(data: { theme: Theme }): boolean };
    /** The phone has turned, and the app has named its `safeArea` at the start. */
    safe_area: { change(area: SafeArea): void };
    /** The app may tell a change of the network where the web view can't see it. */
    network: { change(kind: Connectivity): void };
  }
}
