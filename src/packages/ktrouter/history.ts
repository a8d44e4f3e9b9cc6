import type { Navigator } from "#toolkit/navigator.ts";
import type { NavigatorObserver, Route } from "#toolkit/route.ts";
import type { RouteParameters } from "./route_parse.ts";
import type { KTRouter } from "./router.ts";

/** One route as the history records it: by its URL, or by its identity when it has none. */
export interface RouteEntry {
  path?: string;
  parameters?: RouteParameters;
  routeId?: number;
}

const isSame = (a: RouteEntry, b: RouteEntry) =>
  a.path !== undefined ? a.path === b.path : a.routeId !== undefined && a.routeId === b.routeId;

/** What one navigator shows, bottom first: dialogs and sheets on it count too. */
export class History {
  static readonly #histories = new WeakMap<Navigator, History>();
  readonly entries: RouteEntry[] = [];

  static of(navigator: Navigator) {
    const history = History.#histories.get(navigator) ?? new History();
    History.#histories.set(navigator, history);
    return history;
  }

  get top() {
    return this.entries.at(-1);
  }

  get secondTop() {
    return this.entries.at(-2);
  }

  replaceLast(old: RouteEntry, entry: RouteEntry) {
    const place = this.entries.findLastIndex((other) => isSame(other, old));
    if (place >= 0) this.entries[place] = entry;
  }

  removeLast(entry: RouteEntry) {
    const place = this.entries.findLastIndex((other) => isSame(other, entry));
    if (place >= 0) this.entries.splice(place, 1);
  }
}

/** Keeps the history of the navigator that it observes. */
export class KTRouteObserver implements NavigatorObserver {
  constructor(readonly router: KTRouter) {}

  didPush(route: Route, _previous: Route | undefined, navigator: Navigator) {
    History.of(navigator).entries.push(this.#entry(route));
  }

  didPop(_route: Route, _previous: Route | undefined, navigator: Navigator) {
    History.of(navigator).entries.pop();
  }

  didRemove(route: Route, navigator: Navigator) {
    History.of(navigator).removeLast(this.#entry(route));
  }

  didReplace(route: Route, previous: Route | undefined, navigator: Navigator) {
    if (previous) History.of(navigator).replaceLast(this.#entry(previous), this.#entry(route));
  }

  #entry({ name, id }: Route) {
    return this.router.routeEntry(name, id);
  }
}
