import { createContext, use, useEffect, useEffectEvent } from "react";
import { lifecycle } from "./lifecycle.ts";
import type { Navigator } from "./navigator.ts";
import type { Route } from "./route.ts";

/**
 * One page, dialog or sheet, for those who stand on it. Functions outside components take it as an argument, and may
 * keep it for as long as they like.
 */
export class PageContext {
  constructor(
    readonly navigator: Navigator,
    readonly route: Route,
    /** Closes just this one, wherever it stands by now, and gives its opener the result. Once it is gone: nothing. */
    readonly close = (result?: unknown) => navigator.close(route, result),
  ) {}

  /** The navigator above all containers, for what belongs to no page. */
  get root() {
    return this.navigator.root;
  }

  get overlay() {
    return this.navigator.overlay;
  }

  /** The host's container that shows it; absent on the root navigator. */
  get container() {
    return this.navigator.container;
  }

  /** Whether the reader still has it in front: it is open, and nothing has opened over it. */
  get isInFront() {
    const { container, navigator, root, isOnTop } = this;
    const isCovered = navigator !== root && root.routes.length > 1;
    return isOnTop && !isCovered && container?.isInFront !== false;
  }

  /** The same within its container alone: screens of the app may still lie over it, such as the log-in. */
  get isOnTop() {
    return this.route === this.navigator.top;
  }

  /** Whether the reader sees it, be it below a dialog or sheet: it is in front of other pages, and so is the app. */
  get isInSight() {
    const isCovered = this.navigator.isCovered(this.route) || this.container?.isInFront === false;
    return this.isOpen && !isCovered && lifecycle.get() === "resumed";
  }

  /** Whether just this one has not been closed, though others may cover it. */
  get isOpen() {
    return this.navigator.routes.includes(this.route);
  }

  /** Whether it is there no more: who has left opens nothing. A pop-up that has closed still speaks for the page below it. */
  get isGone(): boolean {
    return !this.isOpen && (this.route.opener?.isGone ?? true);
  }

  /** The reader's own going back from it, which a guard may refuse. */
  goBack() {
    return this.navigator.goBack(this.route);
  }
}

export const CurrentPage = createContext<PageContext | null>(null);

/** The page, dialog or sheet that this component stands on. */
export function usePageContext(): PageContext {
  const context = use(CurrentPage);
  if (!context) throw new Error("There is no navigator above this component.");
  return context;
}

/** A navigation guard: asked before the reader's own going back from what this stands on, the newest first. */
export function usePopGuard(mayPop: () => boolean, isOn = true) {
  const { route } = usePageContext();
  const ask = useEffectEvent(mayPop);
  useEffect(() => {
    if (!isOn) return;
    const guard = () => ask();
    route.guards.add(guard);
    return () => void route.guards.delete(guard);
  }, [route, isOn]);
}
