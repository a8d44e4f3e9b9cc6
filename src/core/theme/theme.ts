import { makeObservable, observableRef, runInAction } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { registerColors, showTheme } from "./custom_properties.ts";
import { ZqThemeData } from "./data.ts";

const FADE = 400;

type ThemeMap = Parameters<typeof ZqThemeData.fromJson>[0];

const isMap = (value: unknown): value is ThemeMap => typeof value === "object" && value !== null;

class ThemeHolder {
  /**
   * The present theme, for what a style sheet cannot say: whether it is dark, the tab bar's icons.
   * Colours come from `var(--color1)`, which fades without a render.
   */
  data = ZqThemeData.fallback();
  #fadeEnd = 0;
  #halfway?: ReturnType<typeof setTimeout>;

  constructor() {
    makeObservable(this, { data: observableRef });
  }

  /** Shows the host's theme, the one that came with the start or else the one it is asked for, and follows its changes. */
  async start(given?: ThemeMap) {
    nativeBridge.themeChannel.handle((method, argument) => this.handleAppChannelChannel(method, argument));
    registerColors();
    showTheme(this.data);
    try {
      const theme = given ?? (await nativeBridge.themeChannel.invoke<{ theme?: ThemeMap }>("theme.data")).theme;
      if (!theme || this.#fadeEnd) return; // a change that came meanwhile is newer
      const data = ZqThemeData.fromJson(theme);
      runInAction(() => (this.data = data));
      showTheme(data);
    } catch (error) {
      ZqLogger.error(`theme.data: ${error}`);
    }
  }

  handleAppChannelChannel(method: string, argument: any) {
    ZqLogger.debug(`ZqThemeState handleAppChannelChannel method = ${method}, argument = ${JSON.stringify(argument)}`);
    if (method !== "theme.changed") return false;
    if (!isMap(argument)) throw new TypeError("theme.changed takes a map");
    if (argument.theme === undefined || argument.theme === null) {
      ZqLogger.error(`ZqThemeState handleAppChannelChannel ${method} 参数错误 ${typeof argument}`);
      return true;
    }
    if (!isMap(argument.theme)) throw new TypeError("theme.changed takes a map as its theme");
    this.themeChanged(argument.theme);
    return true;
  }

  /** False when the map is no theme; then nothing changes. */
  themeChanged(theme: ThemeMap) {
    try {
      this.setThemeData(ZqThemeData.fromJson(theme));
      return true;
    } catch (error) {
      ZqLogger.error(`ZqThemeState ZqThemeData.fromJson catch ${error}`);
      return false;
    }
  }

  /** Fades to another theme. One that comes during a fade is reached when that fade was to end. */
  setThemeData(data: ZqThemeData) {
    const now = performance.now();
    if (now >= this.#fadeEnd) this.#fadeEnd = now + FADE;
    showTheme(data, this.#fadeEnd - now);
    clearTimeout(this.#halfway);
    // Pictures and flags cannot fade: they change when the colours are halfway.
    const change = () => runInAction(() => (this.data = data));
    // Pictures and flags cannot fade: they change when the colours are halfway.
    this.#halfway = setTimeout(change, this.#fadeEnd - FADE / 2 - now);
  }
}

/** The theme that the module wears. */
export const ZqTheme = new ThemeHolder();
