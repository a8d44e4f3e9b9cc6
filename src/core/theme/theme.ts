import { makeObservable, observableRef, runInAction } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { map, model } from "#core/model/decode.ts";
import { isMap } from "#core/model/field.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { Theme } from "#wire/theme.ts";
import { showTheme } from "./custom_properties.ts";
import { ZqThemeData } from "./data.ts";
import { fadeTo } from "./fade.ts";

class ThemeAnswer extends model({ theme: map }) {}

class ThemeHolder {
  /**
   * The present theme, for what a style sheet cannot say: whether it is dark, the tab bar's icons.
   * Colours come from `var(--color1)`, which changes without a render.
   */
  data = ZqThemeData.fallback();
  /** What was last asked for. The module may still be on the way there. */
  next = this.data;
  #wasChanged = false;

  constructor() {
    makeObservable(this, { data: observableRef });
  }

  /** Shows the host's theme, the one that came with the start or else the one it is asked for, and follows its changes. */
  async start(given?: Theme) {
    nativeBridge.themeChannel.handle((method, argument) => this.handleAppChannelChannel(method, argument));
    showTheme(this.data);
    try {
      const theme = given ?? (await nativeBridge.themeChannel.ask("theme.data", ThemeAnswer)).theme;
      const data = theme && this.#read(theme as Theme);
      if (data && !this.#wasChanged) {
        this.next = data;
        this.#wear(data);
      }
    } catch (error) {
      ZqLogger.error(`theme.data: ${error}`);
    }
  }

  handleAppChannelChannel(method: string, argument: any) {
    ZqLogger.debug(`ZqThemeState handleAppChannelChannel method = ${method}, argument = ${JSON.stringify(argument)}`);
    if (method !== "theme.changed") return false;
    if (!isMap(argument)) throw new TypeError("theme.changed takes a map");
    if (argument.theme === undefined || argument.theme === null) {
      console.warn("velt: theme.changed brought no theme: it takes { theme: { … } }");
      return true;
    }
    if (!isMap(argument.theme)) throw new TypeError("theme.changed takes a map as its theme");
    this.themeChanged(argument.theme as Theme);
    return true;
  }

  /** False when the map is no theme; then nothing changes. */
  themeChanged(theme: Theme) {
    const data = this.#read(theme);
    if (data) this.setThemeData(data);
    return !!data;
  }

  #read(theme: Theme) {
    try {
      return ZqThemeData.fromJson(theme);
    } catch (error) {
      console.warn(`velt: the app's theme was refused: ${error}`);
    }
  }

  /** Fades to another theme. One that comes during a fade is reached when that fade ends. */
  setThemeData(data: ZqThemeData) {
    this.#wasChanged = true;
    this.next = data;
    fadeTo(() => this.#wear(data));
  }

  #wear(data: ZqThemeData) {
    runInAction(() => {
      this.data = data;
    });
    showTheme(data);
  }
}

/** The theme that the module wears, the same whoever reads: the app keeps it. */
export const ZqTheme = new ThemeHolder();
