import { action, computed, makeObservable, observable, observableRef } from "mobx";
import { Overlay } from "./overlay.tsx";
import type { PageContext } from "./page_context.ts";
import { isPage, type NavigatorObserver, type NewRoute, type Route } from "./route.ts";

let count = 0;

/** A stack of pages, dialogs and sheets. Its history is right as soon as an operation returns; the view follows. */
export class Navigator {
  /** The history, bottom first. */
  routes: readonly Route[] = [];
  /** What the document holds: the history, and what is on its way out. */
  drawn: readonly Route[] = [];
  /** What lies below this place in `drawn` is out of sight. */
  shownFrom = 0;
  readonly context: PageContext;
  readonly observers: readonly NavigatorObserver[];

  constructor(context: Partial<PageContext> = {}, observers: readonly NavigatorObserver[] = []) {
    this.context = { root: this, overlay: new Overlay(), ...context, navigator: this };
    this.observers = observers;
    makeObservable(this, {
      routes: observableRef,
      drawn: observableRef,
      shownFrom: observable,
      top: computed,
      push: action,
      pop: action,
      remove: action,
      show: action,
      release: action,
      settle: action,
    });
  }

  get top() {
    return this.routes.at(-1);
  }

  /** Resolves with what the route is popped with. */
  push<T>(options: NewRoute, event: "didPush" | "didReplace" = "didPush") {
    const previous = this.keepFocus();
    const below = event === "didPush" ? this.routes : this.routes.slice(0, -1);
    const popped = new Promise<T | undefined>((complete) => {
      this.routes = [...below, { ...options, look: options.look ?? "push", id: ++count, complete }];
    });
    const route = this.top!;
    this.drawn = [...this.drawn, route];
    for (const observer of this.observers) observer[event]?.(route, previous, this);
    if (event === "didReplace") previous?.complete();
    return popped;
  }

  replace<T>(options: NewRoute) {
    return this.push<T>(options, "didReplace");
  }

  pop(result?: unknown) {
    const route = this.top;
    if (!route) return;
    this.routes = this.routes.slice(0, -1);
    // Of several pages that leave together only the uppermost is seen to go.
    const isCovered = this.drawn.slice(this.drawn.indexOf(route) + 1).some(isPage);
    if (isCovered) this.drawn = this.drawn.filter((other) => other !== route);
    this.show(this.routes);
    for (const observer of this.observers) observer.didPop?.(route, this.top, this);
    route.complete(result);
  }

  /** Takes out a route wherever it stands, such as a dialog that closes itself after another opened over it. */
  remove(route: Route, result?: unknown) {
    if (route === this.top) return this.pop(result);
    if (!this.routes.includes(route)) return;
    this.routes = this.routes.filter((other) => other !== route);
    this.drawn = this.drawn.filter((other) => other !== route);
    this.show(this.routes);
    for (const observer of this.observers) observer.didRemove?.(route, this);
    route.complete(result);
  }

  /** Its container is gone, and all routes with it. */
  end() {
    const { routes } = this;
    this.routes = [];
    for (const route of routes.toReversed()) {
      for (const observer of this.observers) observer.didRemove?.(route, this);
    }
  }

  /** The reader's going back: a route may refuse it, and the bottom one stays. */
  maybePop(result?: unknown) {
    const canPop = this.routes.length > 1 && this.top?.mayPop?.() !== false;
    if (canPop) this.pop(result);
    return canPop;
  }

  popUntil(isWanted: (route: Route) => boolean) {
    while (this.routes.length > 1 && !isWanted(this.top!)) this.pop();
  }

  /** Remembers what has the focus on top, and takes it away. */
  keepFocus() {
    const focused = document.activeElement as HTMLElement | null;
    if (this.top) this.top.focused = focused;
    focused?.blur();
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
