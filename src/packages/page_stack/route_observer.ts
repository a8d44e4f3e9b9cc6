import type { Navigator } from "#toolkit/navigator.ts";
import type { NavigatorObserver, Route } from "#toolkit/route.ts";
import { stackExchange } from "./stack_exchange.ts";

/** How one native overlay of the host is to be shown. */
export interface NativeOverlayConfig {
  name: string;
  isHidden: boolean;
}

type ConfigCallback = (configs: NativeOverlayConfig[], isHiding: boolean) => void;

interface OwnOverlays {
  names: string[];
  callback: ConfigCallback;
  isHidden: boolean;
}

/** Keeps the host informed about one container: its pages, and whether its own back-swipe may act. */
export class PSRouteObserver implements NavigatorObserver {
  #routes: readonly Route[] = [];
  readonly #overlays = new Map<Route, OwnOverlays>();

  constructor(
    readonly address: string,
    /** Whether a dialog that lies over all containers is on this one. */
    readonly isBelowDialog: () => boolean,
  ) {}

  static of(navigator: Navigator) {
    return navigator.observers.find((observer) => observer instanceof PSRouteObserver);
  }

  get isRoot() {
    return this.#routes.length < 2;
  }

  get history() {
    return this.#routes.map(({ name }) => name ?? null);
  }

  didPush(_route: Route, _previous: Route | undefined, { routes }: Navigator) {
    this.#follow(routes);
    if (!this.isRoot) this.updateNativePanGestureState();
  }

  didPop(_route: Route, _previous: Route | undefined, { routes }: Navigator) {
    this.#follow(routes);
    this.updateNativePanGestureState();
  }

  didReplace(_route: Route, _previous: Route | undefined, { routes }: Navigator) {
    this.#follow(routes);
  }

  didRemove(_route: Route, { routes }: Navigator) {
    this.#follow(routes);
    if (routes.length) this.updateNativePanGestureState();
  }

  /** The host must not swipe a container away below a dialog. */
  updateNativePanGestureState() {
    stackExchange.enableNativePan(this.address, this.isRoot && !this.isBelowDialog());
  }

  /** From now on these overlays leave when another page covers theirs, and return with it. */
  registerAutoPushHiding(page: Route, names: string[], callback: ConfigCallback) {
    this.#overlays.set(page, { names, callback, isHidden: false });
    this.#follow(this.#routes);
  }

  #follow(routes: readonly Route[]) {
    this.#routes = routes;
    for (const [page, overlays] of this.#overlays) {
      const isCovered = page !== routes.at(-1);
      if (!routes.includes(page)) this.#overlays.delete(page);
      else if (isCovered !== overlays.isHidden) this.#turn(overlays, isCovered);
    }
  }

  /** What another covered page hides as well stays hidden. */
  #turn(overlays: OwnOverlays, isHidden: boolean) {
    overlays.isHidden = isHidden;
    const others = [...this.#overlays.values()].filter((other) => other.isHidden && other !== overlays);
    const names = overlays.names.filter((name) => isHidden || !others.some((other) => other.names.includes(name)));
    overlays.callback(
      names.map((name) => ({ name, isHidden })),
      isHidden,
    );
  }
}
