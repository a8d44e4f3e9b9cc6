import { addFont } from "#platform/fonts.ts";
import { hostLink } from "#platform/host_port.ts";
import { NoHandlerError } from "#wire/port_link.ts";

type NativeFontLoadState = "loading" | "complete" | "notFound" | "failed";

const CHANNEL = "com.kostra.native_font_adapter";
const FAMILY = "SourceHanSerifCN";

/** The font's file, or nothing from a host that has no fonts. */
async function askHost(): Promise<ArrayBuffer | null> {
  const request = new TextEncoder().encode(JSON.stringify({ familyName: FAMILY }));
  try {
    return await hostLink.call(CHANNEL, "", request);
  } catch (error) {
    if (error instanceof NoHandlerError) return null;
    throw error;
  }
}

/** Asks the host for the serif font, which the module does not carry. Without it the system's font stands in. */
export class NativeFontLoader {
  #state?: NativeFontLoadState;

  /** Asks once; every later call answers how that went. Never fails. */
  async loadFontIfNeeded(): Promise<NativeFontLoadState> {
    if (this.#state) return this.#state;
    this.#state = "loading";
    this.#state = await this.#load();
    return this.#state;
  }

  async #load(): Promise<NativeFontLoadState> {
    try {
      const bytes = await askHost();
      if (bytes) {
        await addFont(FAMILY, bytes);
        return "complete";
      }
      console.info(`Error: Unable to load native font ${FAMILY}. Fall back to system font`);
      return "notFound";
    } catch (error) {
      console.info(`Error: Unable to load native font ${FAMILY} because the following exception occured:\n${error}`);
      return "failed";
    }
  }
}
