const LONG_NUMBER = /(^|[:,[])\s*-?\d{16}/;
// Takes strings whole, so that digits inside them stay as they are.
const TOKENS = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]{15,}/g;

const isLong = (token: string) => /^-?\d+$/.test(token) && !Number.isSafeInteger(Number(token));

/** Reads JSON without loss: an integer that a number cannot hold becomes the text of its digits. */
export function parseJson(json: string): any {
  if (!LONG_NUMBER.test(json)) return JSON.parse(json);
  return JSON.parse(json.replace(TOKENS, (token) => (isLong(token) ? `"${token}"` : token)));
}

/** The data of an answer. What is no JSON stays a text, which the envelope check refuses. */
export function readAnswer(body: string) {
  try {
    return parseJson(body);
  } catch {
    return body;
  }
}

/** Writes JSON; a `bigint` becomes a number with all its digits, for a service that wants a long id back as one. */
export const writeJson = (value: unknown) =>
  JSON.stringify(value, (_, item) => (typeof item === "bigint" ? `\u0001${item}` : item)).replace(
    /"\\u0001(-?\d+)"/g,
    "$1",
  );
