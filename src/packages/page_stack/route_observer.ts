import type { Navigator } from "#toolkit/navigator.ts";
import type { NavigatorObserver, Route } from "#toolkit/route.ts";
import { stackExchange } from "./stack_exchange.ts";

/** How one native overlay of the host is to be shown. */
export interface NativeOverlayConfig {
  name: string;
  isHidden: boolean;
}

type ConfigCallback = (configs: NativeOverlayConfig[], isHiding: boolean) => void;

interface PSPageInfo {
  name?: string;
  /** The native overlays that this page hides. */
  hideOverlays: string[];
  popAction?: () => void;
  nextPopAction?: () => void;
  /** Run when a page opens over this one; it must append that page by calling `append`. */
  pushAction?: (append: () => void) => void;
}

/** Keeps the host informed about one container: its pages, and whether its own back-swipe may act. */
export class PSRouteObserver implements NavigatorObserver {
  readonly pages: PSPageInfo[] = [];

  constructor(readonly address: string) {}

  static of(navigator: Navigator) {
    return navigator.observers.find((observer) => observer instanceof PSRouteObserver);
  }

  get isRoot() {
    return this.pages.length < 2;
  }

  get history() {
    return this.pages.map(({ name }) => name ?? null);
  }

  didPush({ name }: Route) {
    const append = () => this.pages.push({ name, hideOverlays: [] });
    const { pushAction } = this.pages.at(-1) ?? {};
    if (pushAction) pushAction(append);
    else append();
    if (!this.isRoot) this.updateNativePanGestureState();
  }

  didPop() {
    const page = this.pages.pop();
    if (page?.nextPopAction) page.nextPopAction();
    else page?.popAction?.();
    this.updateNativePanGestureState();
    if (!this.pages.length) void stackExchange.popNative(this.address);
  }

  updateNativePanGestureState() {
    stackExchange.enableNativePan(this.address, this.isRoot);
  }

  /** From now on these overlays leave when a page opens over the one on top, and return with it. */
  registerAutoPushHiding(names: string[], callback: ConfigCallback) {
    const page = this.pages.at(-1);
    if (!page) return;
    page.pushAction = (append) => {
      append();
      this.markFullScreen(names, callback, false);
    };
  }

  /** Hides these overlays for the page on top until it closes. */
  markFullScreen(names: string[], callback: ConfigCallback, isOnce: boolean) {
    const page = this.pages.at(-1);
    if (!page) return;
    callback(
      names.map((name) => ({ name, isHidden: true })),
      true,
    );
    page.hideOverlays = names;
    const restore = () => {
      const stillHidden = new Set(this.pages.flatMap(({ hideOverlays }) => hideOverlays));
      const shown = names.filter((name) => !stillHidden.has(name));
      callback(
        shown.map((name) => ({ name, isHidden: false })),
        false,
      );
    };
    page[isOnce ? "nextPopAction" : "popAction"] = restore;
  }
}
