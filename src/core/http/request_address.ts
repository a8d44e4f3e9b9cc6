import { formEncode } from "#packages/kt_foundation/url.ts";
import type { HttpRequest } from "./client.ts";

const encodePair = ([key, value]: [string, unknown]) =>
  value === null ? formEncode(key) : `${formEncode(key)}=${formEncode(String(value))}`;

/** The full address of a request, with its query. */
export function requestAddress({ baseUrl, path, query }: HttpRequest) {
  const isWhole = /^https?:\/\//.test(path);
  const address = isWhole ? path : `${baseUrl.replace(/\/$/, "")}/${path.replace(/^\//, "")}`;
  const pairs = Object.entries(query).filter(([, value]) => value !== undefined);
  if (!pairs.length) return address;
  return `${address}${address.includes("?") ? "&" : "?"}${pairs.map(encodePair).join("&")}`;
}
