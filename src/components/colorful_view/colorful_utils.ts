import { HttpClient } from "#core/http/client.ts";
import { hostAdapter } from "#core/http/host_adapter.ts";
import { timeoutInterceptor } from "#core/http/interceptors.ts";
import { type Color, StringColor } from "#core/theme/string_color.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { dominantColor } from "./dominant_color.ts";

const known = new Map<string, Color>();
const client = new HttpClient(hostAdapter(), [timeoutInterceptor]);

/** The image service works out the average itself. Nothing for pictures that are not its own. */
async function averageOf(url: string) {
  const service = await ZqData.imageUrl;
  if (!service || !url.includes(new URL(service).host)) return;
  const { data } = await client.send({ path: `${url.split("?")[0]}?imageAve` });
  const [, digits] = /^0x([\da-f]{6})$/i.exec((data as { RGB: string }).RGB)!;
  return StringColor.from(`#${digits}`);
}

/** Finds colours that go with a picture. */
export const ColorfulUtils = {
  /** The main colour if it has been found before. */
  knownColor: (url: string) => known.get(url),

  async getColorFromUrl(url?: string) {
    if (!url?.startsWith("http")) throw new Error(`"${url}" is invalid`);
    const color = known.get(url) ?? (await averageOf(url).catch(() => undefined)) ?? (await dominantColor(url));
    known.set(url, color);
    return color;
  },

  /** A pale background of the same hue. */
  getBackgroundColorFromColor(color: Color): Color {
    const channels = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
    const most = Math.max(...channels);
    const range = most - Math.min(...channels);
    const saturation = range && range / most;
    const paler = saturation > 0.1 ? 0.05 : saturation >= 0.06 ? saturation - 0.06 : saturation + 0.06;
    const pale = channels.map((channel, at) => {
      const distance = range ? (most - channel) / range : Math.min(at, 1); // greys count as red
      return Math.round(255 * 0.95 * (1 - paler * distance));
    });
    return `#${pale.map((channel) => channel.toString(16).padStart(2, "0")).join("")}${color.slice(7)}`;
  },

  async getBackgroundColorFromUrl(url?: string) {
    return ColorfulUtils.getBackgroundColorFromColor(await ColorfulUtils.getColorFromUrl(url));
  },
};

/** The text by which the service and `StringColor` know a colour: an alpha stands in front. */
export const toHexString = (color: Color) => `#${color.slice(7)}${color.slice(1, 7)}`;
