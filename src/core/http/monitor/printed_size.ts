/** The bytes that a text takes in UTF-8. */
function textSize(text: string) {
  let size = text.length;
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    const isHalfOfPair = code >= 0xd800 && code < 0xe000;
    if (code > 0x7f) size += code < 0x800 || isHalfOfPair ? 1 : 2;
  }
  return size;
}

const SEPARATOR = ", ".length;
const BRACKETS = "{}".length;

/** The bytes of `{code: 0, msg: x, list: [a, b]}`, the form in which sizes of answers are compared. Counted, not built: answers can be large. */
export function printedSize(value: unknown): number {
  if (typeof value !== "object" || !value) return textSize(String(value));
  let size = BRACKETS - SEPARATOR;
  const isList = Array.isArray(value);
  const entries = Object.entries(value);
  for (const [key, item] of entries) size += SEPARATOR + (isList ? 0 : textSize(key) + ": ".length) + printedSize(item);
  return entries.length ? size : BRACKETS;
}
