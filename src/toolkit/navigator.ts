import { action, computed, makeObservable, observable, observableRef } from "mobx";
import { Overlay } from "./overlay.tsx";
import type { PageContext } from "./page_context.ts";
import { isPage, mayGoBack, type NavigatorObserver, type NewRoute, Route } from "./route.ts";

interface NavigatorPlace {
  /** The navigator above all containers; absent: this one. */
  root?: Navigator;
  /** The host's container that shows it. */
  container?: { readonly address: string; readonly isInFront?: boolean };
  /** The application's way to close a page that closes itself: its last one goes with the container. */
  close?: (context: PageContext, result?: unknown) => void;
}

/** The navigation stack of pages, dialogs and sheets. It is right as soon as an operation returns; the view follows. */
export class Navigator {
  /** The history, bottom first. */
  routes: readonly Route[] = [];
  /** What the document holds: the history, and what is on its way out. */
  drawn: readonly Route[] = [];
  /** What lies below this place in `drawn` is out of sight. */
  shownFrom = 0;
  /** The root's: when something has last left the top, here or in a container. */
  leftAt = -Infinity;
  readonly overlay = new Overlay();
  readonly root: Navigator;
  readonly container: NavigatorPlace["container"];
  readonly #close: NavigatorPlace["close"];

  constructor(
    { root, container, close }: NavigatorPlace = {},
    readonly observers: readonly NavigatorObserver[] = [],
  ) {
    this.root = root ?? this;
    this.container = container;
    this.#close = close;
    makeObservable(this, {
      routes: observableRef,
      drawn: observableRef,
      shownFrom: observable,
      top: computed,
      push: action,
      replace: action,
      remove: action,
      show: action,
      release: action,
      settle: action,
    });
  }

  get top() {
    return this.routes.at(-1);
  }

  /** Resolves with what the route is closed with. */
  push<T>(options: NewRoute) {
    const previous = this.keepFocus();
    return this.#open<T>(options, this.routes, (route) => {
      for (const observer of this.observers) observer.didPush?.(route, previous, this);
    });
  }

  /** Opens a route on top, and takes another one out of the history. */
  replace<T>(options: NewRoute, old = this.top) {
    if (!old || !this.routes.includes(old)) return this.push<T>(options);
    this.keepFocus();
    const { left, orphans } = this.#without(old);
    return this.#open<T>(options, left, (route) => {
      for (const observer of this.observers) observer.didReplace?.(route, old, this);
      old.complete();
      this.#drop(orphans);
    });
  }

  #open<T>(options: NewRoute, below: readonly Route[], tell: (route: Route) => void) {
    return new Promise<T | undefined>((complete) => {
      const route = new Route(this, options, complete);
      this.routes = [...below, route];
      this.drawn = [...this.drawn, route];
      tell(route);
    });
  }

  /** A route that closes itself goes the way that the application has set. */
  close(route: Route, result?: unknown) {
    if (!this.routes.includes(route)) return;
    if (this.#close) this.#close(route.context, result);
    else this.remove(route, result);
  }

  /** Takes out a route wherever it stands. The last page stays, as nothing would be below what lies on it. */
  remove(route: Route, result?: unknown) {
    if (!this.routes.includes(route) || this.isLast(route)) return false;
    const isTop = route === this.top;
    const { left, orphans } = this.#without(route);
    this.routes = left;
    if (isTop) this.root.leftAt = performance.now();
    // Of several pages that leave together only the uppermost is seen to go.
    const isCovered = !isTop || this.drawn.slice(this.drawn.indexOf(route) + 1).some(isPage);
    if (isCovered) this.drawn = this.drawn.filter((other) => other !== route && !orphans.includes(other));
    this.show(this.routes);
    for (const observer of this.observers) {
      if (isTop) observer.didPop?.(route, this.top, this);
      else observer.didRemove?.(route, this);
    }
    route.complete(result);
    this.#drop(orphans);
    return true;
  }

  /** Whether only pop-ups lie on this one, and nothing below it. */
  isLast(route: Route) {
    const [bottom, ...others] = this.routes;
    return route === bottom && !others.some(isPage);
  }

  /** Whether another page lies over this one: dialogs and sheets let it show through. */
  isCovered(route: Route) {
    return this.routes.slice(this.routes.indexOf(route) + 1).some(isPage);
  }

  /** The history without a route. With the bottom one go the pop-ups on it, as nothing would be below them. */
  #without(route: Route) {
    const others = this.routes.filter((other) => other !== route);
    const page = route === this.routes[0] ? others.findIndex(isPage) : 0;
    const start = page < 0 ? others.length : page;
    return { left: others.slice(start), orphans: others.slice(0, start) };
  }

  #drop(orphans: readonly Route[]) {
    for (const route of orphans) {
      for (const observer of this.observers) observer.didRemove?.(route, this);
      route.complete();
    }
  }

  /** The navigator's container is gone, and with it all routes, and those on the root that were opened from here. */
  end() {
    const { routes, root } = this;
    this.routes = [];
    root.leftAt = performance.now();
    this.#clearRoot();
    this.#drop(routes.toReversed());
  }

  /** Closes what was opened on the root from here, and what was opened from there. */
  #clearRoot() {
    const { root } = this;
    const isFromHere = ({ opener }: Route): boolean =>
      !!opener && (opener.navigator === this || isFromHere(opener.route));
    if (root !== this) for (const route of root.routes.toReversed()) if (isFromHere(route)) root.remove(route);
  }

  /** The reader's going back: a route may refuse it. */
  goBack(route = this.top) {
    return !!route && !this.isLast(route) && mayGoBack(route) && this.remove(route);
  }

  /** Closes what lies on the wanted route, dialogs on the root too. */
  popUntil(isWanted: (route: Route) => boolean) {
    while (!isWanted(this.top!) && this.remove(this.top!));
    this.#clearRoot();
  }

  /** Remembers what has the focus on top, and takes it away. */
  keepFocus() {
    const focused = document.activeElement as HTMLElement | null;
    const isForNext = !!focused?.dataset.keyboard; // the focused element holds the keyboard for a field that is still to come
    if (this.top) {
      this.top.focused = isForNext ? undefined : focused;
      this.top.focusVisible = focused?.matches(":focus-visible");
    }
    if (!isForNext) focused?.blur();
    return this.top;
  }

  /** Brings the last page of these into sight. */
  show(routes: readonly Route[]) {
    this.shownFrom = Math.max(0, routes.findLastIndex(isPage));
  }

  /** A dragged page stays: the new list makes the view wait for stillness. */
  release() {
    this.drawn = [...this.drawn];
  }

  /** All movement is over. */
  settle() {
    this.drawn = this.routes;
    this.show(this.routes);
  }
}
