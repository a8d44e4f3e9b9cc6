import type { Color } from "#core/theme/string_color.ts";

const SIZE = 32;
/** Pixels whose channels agree in their upper bits count as one colour. */
const SHADES = 32;

async function pixelsOf(url: string) {
  const image = new Image();
  image.crossOrigin = "anonymous"; // without the picture's permission its pixels cannot be read
  image.src = url;
  await image.decode();
  const canvas = Object.assign(document.createElement("canvas"), { width: SIZE, height: SIZE }).getContext("2d")!;
  canvas.drawImage(image, 0, 0, SIZE, SIZE);
  return canvas.getImageData(0, 0, SIZE, SIZE).data;
}

/** The colour that covers most of a picture. Fails when the picture does not come or may not be read. */
export async function dominantColor(url: string): Promise<Color> {
  const pixels = await pixelsOf(url);
  const groups = new Map<string, number[]>();
  for (let i = 0; i < pixels.length; i += 4) {
    if (pixels[i + 3]! < 128) continue;
    const channels = [...pixels.subarray(i, i + 3)];
    const key = channels.map((channel) => Math.trunc(channel / SHADES)).join();
    const group = groups.get(key) ?? [0, 0, 0, 0];
    groups.set(key, [group[0]! + 1, ...channels.map((channel, at) => group[at + 1]! + channel)]);
  }
  const [largest] = [...groups.values()].sort((one, other) => other[0]! - one[0]!);
  if (!largest) throw new Error(`${url} is transparent`);
  const [count, ...sums] = largest;
  return `#${sums
    .map((sum) =>
      Math.round(sum / count!)
        .toString(16)
        .padStart(2, "0"),
    )
    .join("")}`;
}
