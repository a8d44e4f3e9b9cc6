import { hibridge } from "#core/channels/channels.ts";
import { int, looseText, model } from "#core/model/decode.ts";
import type { Skin } from "./skins.ts";

class DarkModeStatus extends model({ status: int }) {}
class LastTheme extends model({ id: looseText.required }) {}
class BackgroundInUse extends model({ id: looseText.required }) {}

/** Counts what readers choose, on whichever page they do. */
const choices = { theme: 0, background: 0 };

/** How the app looks. It keeps that itself, and hands the module a theme whenever it wears another one. */
export const appLook = {
  /** The reader has chosen something, which may take its time to come. Gives what says whether it is still the last choice. */
  choose(kind: Skin) {
    const choice = ++choices[kind];
    return () => choices[kind] === choice;
  },

  /** Whether day and night follow the phone's setting; nothing where the phone has none. */
  async followsPhone() {
    const { status } = await hibridge.ask("/decorate/darkMode/status", DarkModeStatus);
    return status === -1 ? undefined : status === 1;
  },

  follow: (isOn: boolean) => hibridge.invoke(`/decorate/darkMode/${isOn ? "follow" : "unfollow"}`),

  /** The theme that the reader last wore by night or by day. */
  async lastTheme(isDark: boolean) {
    return (await hibridge.ask("/decorate/theme/last", LastTheme, { isDark: isDark ? "1" : "0" })).id;
  },

  /** Wears a theme that the app has: a default one, or one that it has downloaded in this version. */
  wearTheme(id: string, version?: { url: string; updateTime: string }) {
    return hibridge.invoke(`/decorate/theme/${encodeURIComponent(id)}/use`, version);
  },

  /** What the reader reads on. */
  async background() {
    return (await hibridge.ask("/decorate/background/using", BackgroundInUse)).id;
  },

  wearBackground(id: string) {
    return hibridge.invoke(`/decorate/background/${encodeURIComponent(id)}/use`);
  },
};
