import type { PageContext } from "#toolkit/page_context.ts";
import type { NewRoute, RouteLook } from "#toolkit/route.ts";
import { History, KTRouteObserver, type RouteEntry } from "./history.ts";
import { type AppRoute, RouterTreeNode, type TransitionType } from "./router_tree.ts";

const LOOKS: Record<TransitionType, RouteLook> = {
  native: "push",
  nativeModal: "up",
  material: "push",
  materialFullScreenDialog: "up",
  cupertino: "push",
  cupertinoFullScreenDialog: "up",
  fadeIn: "fade",
  inFromLeft: "left",
  inFromRight: "right",
};

/** What a navigation resolves with when the page opens elsewhere. */
const NOT_FOUND = "Not found route. Exec notFoundHandler.";

interface NavigateOptions {
  /** What the page reads from its route. */
  arguments?: unknown;
  /** Takes the place of the page on top. */
  replace?: boolean;
  transition?: TransitionType;
}

type Next = (isToGoOn: boolean) => void;

interface Hooks {
  /** Takes the URLs that no route matches. */
  notFoundHandler?(context: PageContext, url: string): void;
  /** Lets a page open by calling `next` with true. */
  beforeNavigate?(context: PageContext, top: RouteEntry | undefined, opened: RouteEntry, next: Next): void;
  /** Lets the page on top go by calling `next` with true before it returns. */
  beforePop?(context: PageContext, top: RouteEntry | undefined, below: RouteEntry | undefined, next: Next): void;
}

/** Opens pages by URL on the navigator of a page, and closes them. */
export class KTRouter {
  readonly tree = new RouterTreeNode();

  constructor(readonly hooks: Hooks = {}) {}

  define(route: AppRoute) {
    this.tree.addRoute(route);
  }

  /** The page of a URL, ready to push; nothing when no route matches. */
  matchRoute(context: PageContext, url: string | undefined, options: NavigateOptions = {}): NewRoute | undefined {
    const match = url === undefined ? undefined : this.tree.matchRoute(url);
    if (!match) return undefined;
    const { handler, pageWrapper = (page) => page, transitionType } = match.route;
    const transition = options.transition ?? transitionType;
    return {
      name: url,
      arguments: options.arguments,
      content: pageWrapper(handler(context, match.parameters)),
      look: transition ? LOOKS[transition] : "up",
    };
  }

  routeEntry(url: string | undefined, routeId?: number): RouteEntry {
    return url === undefined ? { routeId } : { path: url, parameters: this.tree.matchRoute(url)?.parameters };
  }

  /** Resolves with what the opened page is closed with. */
  navigateTo<T = unknown>(context: PageContext, url: string, options: NavigateOptions = {}): Promise<T | undefined> {
    const { notFoundHandler, beforeNavigate } = this.hooks;
    const route = this.matchRoute(context, url, options);
    if (!route) {
      if (!notFoundHandler) throw new Error(`Not found route ${url}. No notFoundHandler!`);
      notFoundHandler(context, url);
      return Promise.resolve(NOT_FOUND as T);
    }
    const { navigator } = context;
    const history = this.#historyOf(context);
    const open = () => (options.replace ? navigator.replace<T>(route) : navigator.push<T>(route));
    if (!beforeNavigate || !history) return open();
    return new Promise((done, fail) => {
      beforeNavigate(context, history.top, this.routeEntry(url), (isToGoOn) => {
        if (isToGoOn) open().then(done, fail);
      });
    });
  }

  /** Closes the page on top, unless `beforePop` keeps it. */
  pop(context: PageContext | undefined, result?: unknown) {
    this.#safePop(context, result);
  }

  /** Closes pages until one whose URL is wanted is on top. */
  popUntil(context: PageContext, isWanted: (url: string | undefined) => boolean) {
    const history = this.#historyOf(context);
    if (!this.hooks.beforePop || !history) return context.navigator.popUntil(({ name }) => isWanted(name));
    while (!isWanted(history.top?.path) && this.#safePop(context)) {
      // each turn closes one page
    }
  }

  popMultiple(context: PageContext, count: number) {
    let left = count;
    this.popUntil(context, () => left-- <= 0);
  }

  #historyOf({ navigator }: PageContext) {
    return navigator.observers.some((observer) => observer instanceof KTRouteObserver)
      ? History.of(navigator)
      : undefined;
  }

  /** Whether a page has closed. */
  #safePop(context: PageContext | undefined, result?: unknown) {
    if (!context) return false;
    const { navigator } = context;
    const popStep = () => {
      if (navigator.routes.length < 2) return false;
      navigator.pop(result);
      return true;
    };
    const history = this.#historyOf(context);
    if (!this.hooks.beforePop || !history) return popStep();
    let hasPopped = false;
    this.hooks.beforePop(context, history.top, history.secondTop, (isToGoOn) => {
      hasPopped = isToGoOn && popStep();
    });
    return hasPopped;
  }
}
