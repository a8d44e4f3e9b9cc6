/** Encodes a query key or value: letters, digits and "-._~" stay, a blank becomes "+". */
export const formEncode = (text: string) =>
  encodeURIComponent(text)
    .replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll("%20", "+");

/** What stands before the first "?". */
export const pathOf = (url: string) => url.split("?", 1)[0]!;

/** The decoded query; of a repeated key the last value counts. */
export const queryOf = (url: string): Record<string, string> => Object.fromEntries(queryItems(url));

/** The decoded pairs of the query, in their order. */
export function queryItems(url: string) {
  const [, query = ""] = /\?([^#]*)/.exec(url) ?? [];
  return [...new URLSearchParams(query)];
}

/** The address with these entries written over its query: an existing key keeps its place, a new one goes last. */
export function withQuery(url: string, entries: Record<string, string>) {
  const query = Object.entries({ ...queryOf(url), ...entries })
    .map(([key, value]) => formEncode(key) + (value && `=${formEncode(value)}`))
    .join("&");
  const [address = "", fragment = ""] = url.split("#", 2);
  return `${pathOf(address)}?${query}${fragment && `#${fragment}`}`;
}

/** Escapes what an address may not hold as it stands; escapes that it has already stay. */
export const encodeFull = (url: string) => encodeURI(url).replace(/%25([0-9a-f]{2})/gi, "%$1");
