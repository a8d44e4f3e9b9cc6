import { action, makeObservable, observableRef, reaction } from "mobx";
import { pathOf } from "#packages/kt_foundation/url.ts";
import { Navigator } from "#toolkit/navigator.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { isPage, mayGoBack, type NavigatorObserver, type NewRoute } from "#toolkit/route.ts";
import { addressOf, urlOf } from "./page_string.ts";
import { PSRouteObserver } from "./route_observer.ts";

/** The insets that the host's own bars take from a container. */
export interface PageContainerInfo {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

type PageEventListener = (query: Record<string, unknown>) => void;

/** One native screen of the host with its own pages. */
class PageContainer {
  info: PageContainerInfo = { left: 0, top: 0, right: 0, bottom: 0 };
  readonly listeners = new Map<string, Set<PageEventListener>>();

  constructor(
    readonly address: string,
    readonly navigator: Navigator,
    readonly observer: PSRouteObserver,
  ) {
    makeObservable(this, { info: observableRef, updateInfo: action });
  }

  updateInfo(info: PageContainerInfo) {
    this.info = info;
  }

  /** Listens to an event that the host sends to this container. Gives the function that ends it. */
  onPageEvent(event: string, listener: PageEventListener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return () => void listeners.delete(listener);
  }

  trigger(event: string, query: Record<string, unknown>) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(query);
  }
}

/** How long after its creation a container that was configured before tells the host its back-swipe state. */
const PAN_STATE_DELAY = 10;

interface PageStackOptions {
  /** The first page of a URL; without a match the stack shows `unknownPage`. */
  routeBuilder(url: string | undefined): NewRoute | undefined;
  unknownPage(url: string | undefined): NewRoute;
  observersBuilder(): NavigatorObserver[];
  /** The application's way to close a page that closes itself. */
  closePage?(context: PageContext, result?: unknown): void;
}

/** The host's containers in one document: one navigator each, only the one in front in sight. */
export class PageStack {
  /** By address, in order of arrival whatever the host's order: a node that moves loses its scroll positions. */
  containers: ReadonlyMap<string, PageContainer> = new Map();
  front: string | undefined;
  #earlyInfo?: { page: string; info: PageContainerInfo };

  constructor(
    readonly root: Navigator,
    readonly options: PageStackOptions,
  ) {
    makeObservable(this, { containers: observableRef, front: observableRef, update: action });
    reaction(
      () => (this.#isCovered ? this.front : undefined),
      (covered, before) => {
        for (const address of [before, covered]) this.#containerOf(address)?.observer.updateNativePanGestureState();
      },
    );
  }

  /** Takes over the host's list. A container that stays keeps all its pages. The last one is in front if no other is. */
  update(pages: readonly string[], current: string) {
    const addresses = new Set(pages.map(addressOf));
    const front = [current, pages.at(-1) ?? ""].map(addressOf).find((address) => addresses.has(address)) ?? "";
    if (front !== this.front) this.#containerOf(this.front)?.navigator.keepFocus(); // else a native screen lies over it
    const next = new Map<string, PageContainer>();
    for (const [address, container] of this.containers) if (addresses.has(address)) next.set(address, container);
    for (const page of pages) {
      const address = addressOf(page) ?? "";
      if (!next.has(address)) next.set(address, this.#open(address, page));
    }
    for (const [address, { navigator }] of this.containers) if (!next.has(address)) navigator.end();
    this.containers = next;
    this.front = front;
  }

  #open(address: string, page: string) {
    const { routeBuilder, unknownPage, observersBuilder, closePage } = this.options;
    const isInFront = () => this.front === address;
    const observer = new PSRouteObserver(address, () => this.#isCovered && isInFront());
    const navigator = new Navigator(
      {
        root: this.root,
        close: closePage,
        container: {
          address,
          get isInFront() {
            return isInFront();
          },
        },
      },
      [...observersBuilder(), observer],
    );
    const container = new PageContainer(address, navigator, observer);
    const url = urlOf(page);
    if (!address) console.warn(`velt: the page "${pathOf(page)}" lacks its "?addr=" and a name of the app's own`);
    void navigator.push(routeBuilder(url) ?? unknownPage(url));
    if (this.#earlyInfo?.page === page) {
      container.updateInfo(this.#earlyInfo.info);
      setTimeout(() => observer.updateNativePanGestureState(), PAN_STATE_DELAY);
    }
    return container;
  }

  #containerOf(address: string | undefined) {
    return address === undefined ? undefined : this.containers.get(address);
  }

  exist(address: string) {
    return this.containers.has(address);
  }

  updateInfo(page: string, info: PageContainerInfo) {
    this.#earlyInfo = { page, info };
    this.#containerOf(addressOf(page))?.updateInfo(info);
  }

  /** Whether the app's own screen shows through: there is no container, or the one in front has but a pop-up in sight. */
  get isSeeThrough() {
    const { routes, shownFrom } = this.#containerOf(this.front)?.navigator ?? {};
    return !routes?.[0] || (shownFrom === 0 && !isPage(routes[0]));
  }

  /** Whether a dialog of the root navigator lies over the containers. */
  get #isCovered() {
    return this.root.routes.length > 1;
  }

  /** The reader's going back closes what is on top; false when that is the first page of the container in front. */
  popPage() {
    if (this.#isCovered) {
      this.root.goBack();
      return true;
    }
    const container = this.#containerOf(this.front);
    if (!container) return false;
    const { navigator, observer } = container;
    if (observer.isRoot) return !!navigator.top && !mayGoBack(navigator.top); // a menu on it has closed instead
    navigator.goBack();
    return true;
  }

  history(page: string | undefined) {
    return this.#containerOf(page && addressOf(page))?.observer.history ?? [];
  }

  pageEvent(page: string, event: string, query: Record<string, unknown> = {}) {
    this.#containerOf(addressOf(page))?.trigger(event, query);
  }

  resetPanGesture() {
    this.#containerOf(this.front)?.observer.updateNativePanGestureState();
  }
}
