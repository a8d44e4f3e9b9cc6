// Ids of 18 digits travel as JSON numbers. JavaScript would round them, so here they are bigints on the way out and
// texts on the way in.

/** Addresses of pictures ("/pictures/…") become whole ones of this `origin`. */
export function writeJson(value: unknown, origin: string) {
  const write = (_: string, item: unknown) => {
    if (typeof item === "bigint") return `\u0001${item}`;
    return typeof item === "string" && item.startsWith("/pictures/") ? origin + item : item;
  };
  return JSON.stringify(value, write).replace(/"\\u0001(-?\d+)"/g, "$1");
}

export const readJson = (json: string) =>
  JSON.parse(json.replace(/"(?:[^"\\]|\\.)*"|(?<![\d.])\d{16,}(?![\d.])/g, (it) => (it[0] === '"' ? it : `"${it}"`)));
