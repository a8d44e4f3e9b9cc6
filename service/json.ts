// Ids of 18 digits travel as JSON numbers. JavaScript would round them, so here they are bigints on the way out and
// texts on the way in.

export const writeJson = (value: unknown) =>
  JSON.stringify(value, (_, item) => (typeof item === "bigint" ? `\u0001${item}` : item)).replace(
    /"\\u0001(-?\d+)"/g,
    "$1",
  );

export const readJson = (json: string) =>
  JSON.parse(json.replace(/"(?:[^"\\]|\\.)*"|(?<![\d.])\d{16,}(?![\d.])/g, (it) => (it[0] === '"' ? it : `"${it}"`)));
