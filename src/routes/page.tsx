import { type ComponentType, useMemo } from "react";
import { by, type Field, model } from "#core/model/decode.ts";
import { failKind } from "#core/model/decode_error.ts";
import type { RouteParameters } from "#packages/ktrouter/route_parse.ts";
import type { AppRoute } from "#packages/ktrouter/router_tree.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";

type Fields = Record<string, Field<any>>;
type Values<F extends Fields> = { [K in keyof F]: F[K] extends Field<infer T> ? T : never };

const isWhole = (found: string) => /^[+-]?\d+$/.test(found) && Number.isSafeInteger(Number(found));

/** A number in an address. One that can't be read fails the page. */
export const whole = by((found?: string) =>
  found === undefined ? undefined : isWhole(found) ? Number(found) : failKind("an integer", found),
);

/** A number in an address that is none counts as absent. */
export const wholeIfAny = by((found?: string) => (found !== undefined && isWhole(found) ? Number(found) : undefined));

/** Whether an address says just this. */
export const is = (wanted: string) => by((found?: string) => found === wanted);

/** A text in the path, whose values come as written. One that is not escaped stays as it is. */
export const unescaped = by((found = "") => {
  try {
    return decodeURIComponent(found) as string;
  } catch {
    return found as string;
  }
});

/** What the address holds: of a repeated key the first value. */
const firstValues = (parameters: RouteParameters) =>
  Object.fromEntries(Object.entries(parameters).map(([key, [value]]) => [key, value]));

/** How to load the file whose default export is the page, or the page itself where it is at hand. */
type Source<Props> = (() => Promise<{ default: ComponentType<Props> }>) | { Page: ComponentType<Props> };

const preloads = new Map<string, () => void>();

/** Loads pages ahead, by how their paths begin, so that they open at once. */
export function preloadPages(paths: RegExp) {
  for (const [path, preload] of preloads) if (paths.test(path)) preload();
}

/**
 * One line of the route table: a path, its page, and what the page takes from the address, which are its props. A fixed
 * value beside them is set there and nowhere else, and wins.
 */
export function page<F extends Fields = Record<never, never>, const Fixed extends object = Record<never, never>>(
  path: string,
  source: Source<Values<F> & Fixed>,
  fields?: F,
  fixed?: Fixed,
): Pick<AppRoute, "path" | "handler"> {
  const Page = "Page" in source ? source.Page : lazyPage(async () => (await source()).default);
  if ("preload" in Page) preloads.set(path, Page.preload);
  const Parameters = model(fields ?? {});
  /** Reads the address while it is drawn, so that a page that can't be opened says so in its place. */
  function Routed({ parameters }: { parameters: RouteParameters }) {
    const values = useMemo(() => Parameters.fromJson(firstValues(parameters)), [parameters]);
    return <Page {...(values as Values<F>)} {...(fixed as Fixed)} />;
  }
  return { path, handler: (parameters) => <Routed parameters={parameters} /> };
}
