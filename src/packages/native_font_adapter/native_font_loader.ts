import { addFont } from "#platform/fonts.ts";
import { hostLink } from "#platform/host_port.ts";

export type NativeFontLoadState = "loading" | "complete" | "notFound" | "failed";

const CHANNEL = "com.kostra.native_font_adapter";
const FAMILY = "SourceHanSerifCN";

/** Asks the host for the serif font, which the module does not carry. Without it the system's font stands in. */
export class NativeFontLoader {
  readonly #states = new Map<string, NativeFontLoadState>();

  /** Asks once; every later call answers how that went. Never fails. */
  async loadFontIfNeeded(): Promise<NativeFontLoadState> {
    const known = this.#states.get(FAMILY);
    if (known) return known;
    this.#states.set(FAMILY, "loading");
    const state = await this.#load();
    this.#states.set(FAMILY, state);
    return state;
  }

  async #load(): Promise<NativeFontLoadState> {
    try {
      const request = new TextEncoder().encode(JSON.stringify({ familyName: FAMILY }));
      const bytes = await hostLink.call(CHANNEL, "", request);
      if (!bytes) {
        console.info(`Error: Unable to load native font ${FAMILY}. Fall back to system font`);
        return "notFound";
      }
      await addFont(FAMILY, bytes);
      return "complete";
    } catch (error) {
      console.info(`Error: Unable to load native font ${FAMILY}, because the following exception occured:\n${error}`);
      return "failed";
    }
  }
}
