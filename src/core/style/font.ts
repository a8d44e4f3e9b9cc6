/*
 * Asks the host where its two fonts lie, fetches each file and adds it to the page under its
 * family name. A failure on the way is logged or warned of, not passed on to the caller of
 * `readNativeFont`.
 */
import { nativeBridge } from "#core/channels/channels.ts";
import { flag, model, one, text } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { addFont } from "#platform/fonts.ts";
import { NoHandlerError } from "#wire/port_link.ts";

class NativeFonts extends model({ fontAvailable: flag, HYQiHPath: text.or(""), HYQiHLightPath: text.or("") }) {}

/** Loads the fonts of the interface, which an Android host keeps on the device. */
export const fontManager = {
  /** Never fails: without the fonts the phone's own take their place. */
  async readNativeFont() {
    // Any failure to ask becomes null and ends the reading below; only a host without a handler is
    // worth a warning.
    const fonts = await nativeBridge.fontChannel.ask("font.get", one(NativeFonts)).catch((error) => {
      if (error instanceof NoHandlerError) console.warn(`${error.name}: font.channel`);
      return null;
    });
    if (!fonts) return;
    const { fontAvailable, HYQiHPath, HYQiHLightPath } = fonts;
    const paths = `HYQiH:${HYQiHPath}, HYQiHLight:${HYQiHLightPath}`;
    try {
      if (fontAvailable) {
        // One after the other: if the first fails, the second is not tried.
        await fontManager.readFont("HYQiH", HYQiHPath);
        await fontManager.readFont("HYQiHLight", HYQiHLightPath);
      }
      ZqLogger.debug(`readFont success, ${paths}`);
    } catch (error) {
      ZqLogger.error(`readFont error, ${paths}: ${error}`);
    }
  },

  async readFont(family: string, path: string) {
    await addFont(family, await fontManager.getCustomFont(path));
  },

  async getCustomFont(path: string) {
    const answer = await fetch(path);
    // `fetch` doesn't reject on a status such as 404; without this the body of an error page would
    // be taken for a font.
    if (!answer.ok) throw new Error(`${path}: ${answer.status}`);
    return answer.arrayBuffer();
  },
};
