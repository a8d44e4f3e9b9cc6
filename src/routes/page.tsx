import { type ComponentType, useMemo } from "react";
import { by, type Field, model } from "#core/model/decode.ts";
import { failKind } from "#core/model/decode_error.ts";
import { OwnPage } from "#core/user/reader.ts";
import type { RouteParameters } from "#packages/ktrouter/route_parse.ts";
import type { AppRoute } from "#packages/ktrouter/router_tree.ts";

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

/**
 * One line of the route table: a path, its page, and what the page takes from the address, which are its props. A fixed
 * value beside them is set there and nowhere else, and wins.
 */
export function page<F extends Fields = Record<never, never>, const Fixed extends object = Record<never, never>>(
  path: string,
  Page: ComponentType<Values<F> & Fixed>,
  fields?: F,
  fixed?: Fixed,
): Pick<AppRoute, "path" | "handler"> {
  const Parameters = model(fields ?? {});
  /** Reads the address while it is drawn, so that a page that can't be opened says so in its place. */
  function Routed({ parameters }: { parameters: RouteParameters }) {
    const values = useMemo(() => Parameters.fromJson(firstValues(parameters)), [parameters]);
    return <Page {...(values as Values<F>)} {...(fixed as Fixed)} />;
  }
  return { path, handler: (parameters) => <Routed parameters={parameters} /> };
}

/** A page that holds only what is the reader's own, unless its address names somebody else. */
export function own<Props extends object>(Page: ComponentType<Props>) {
  return (props: Props) => (
    <OwnPage value={!("userId" in props && props.userId)}>
      <Page {...props} />
    </OwnPage>
  );
}
