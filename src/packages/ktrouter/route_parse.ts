import { pathOf, queryItems } from "#packages/kt_foundation/url.ts";

/** What a matched URL gives its page: each key with all its values, in order. */
export type RouteParameters = Record<string, string[]>;

/** The pieces between the slashes; the path "/" is one piece of its own. */
export function pathComponents(url: string) {
  const path = pathOf(url);
  return path === "/" ? ["/"] : path.split("/").filter(Boolean);
}

export function queryParameters(url: string) {
  const parameters: RouteParameters = Object.create(null); // a key may be called "constructor"
  for (const [key, value] of queryItems(url)) (parameters[key] ??= []).push(value);
  return parameters;
}
