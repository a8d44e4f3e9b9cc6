/** A colour as CSS takes it: "#rrggbb", or "#rrggbbaa" when it lets something through. */
export type Color = `#${string}`;

const WHITE: Color = "#ffffff";

const hex = (channels: number[]) => channels.map((channel) => (channel & 255).toString(16).padStart(2, "0")).join("");

function toColor(red: number, green: number, blue: number, alpha = 255): Color {
  const isOpaque = (alpha & 255) === 255;
  return `#${hex(isOpaque ? [red, green, blue] : [red, green, blue, alpha])}`;
}

/** "#" texts of eight digits carry the alpha in front. */
function fromDigits(digits: string) {
  if (!/^[\da-f]+$/i.test(digits)) throw new TypeError(`no colour: #${digits}`);
  let argb = digits;
  if (digits.length === 3) argb = `ff${[...digits].map((digit) => digit + digit).join("")}`;
  if (digits.length === 6) argb = `ff${digits}`;
  const value = Number.parseInt(argb.slice(-8), 16);
  return toColor(value >>> 16, value >>> 8, value, value >>> 24);
}

function fromParts(text: string, start: number, count: number) {
  const parts = text.slice(start, -1).split(",");
  if (parts.length !== count) return WHITE;
  const [red, green, blue, alpha] = parts.map((part, index) => {
    const value = part && (index === 3 || /^[+-]?\d+$/.test(part)) ? Number(part) : Number.NaN;
    if (!Number.isFinite(value)) throw new TypeError(`no colour: ${text}`);
    return value;
  });
  return toColor(red!, green!, blue!, alpha === undefined ? 255 : Math.trunc(alpha * 255));
}

/** Reads the colour texts of themes and of the service. */
export const StringColor = {
  /** "#" with hexadecimal digits, "rgb(…)" or "rgba(…)"; white for any other text. Fails when such a text holds no numbers. */
  from(text?: string | null): Color {
    const compact = text?.replaceAll(" ", "") ?? "";
    if (compact.startsWith("#")) return fromDigits(compact.slice(1));
    if (compact.startsWith("rgba")) return fromParts(compact, 5, 4);
    if (compact.startsWith("rgb")) return fromParts(compact, 4, 3);
    return WHITE;
  },

  fromMultiple: (texts: readonly string[]) => texts.map(StringColor.from),
};
