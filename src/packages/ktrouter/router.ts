import type { PageContext } from "#toolkit/page_context.ts";
import type { NewRoute, RouteLook } from "#toolkit/route.ts";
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
  none: "plain",
};

/** What a navigation resolves with when the page opens elsewhere. */
const NOT_FOUND = "Not found route. Exec notFoundHandler.";

export interface NavigateOptions {
  /** What the page reads from its route. */
  arguments?: unknown;
  /** Takes the place of the page that opens it. */
  replace?: boolean;
  transition?: TransitionType;
}

interface Hooks {
  /** Takes the URLs that no route matches. */
  notFoundHandler?(context: PageContext, url: string): void;
  /** Whether the page of a URL may open. */
  beforeNavigate?(context: PageContext, url: string): boolean;
  /** Whether this page may close. */
  beforePop?(context: PageContext): boolean;
}

/** Opens pages by URL, deep links too, on the navigator of a page, and closes them. */
export class KTRouter {
  readonly tree = new RouterTreeNode();

  constructor(readonly hooks: Hooks = {}) {}

  define(route: AppRoute) {
    this.tree.addRoute(route);
  }

  /** The page of a URL, ready to push; nothing when no route matches. */
  matchRoute(url: string | undefined, options: NavigateOptions = {}): NewRoute | undefined {
    const match = url === undefined ? undefined : this.tree.matchRoute(url);
    if (!match) return undefined;
    const { handler, pageWrapper = (page) => page, transitionType } = match.route;
    const transition = options.transition ?? transitionType;
    return {
      name: url,
      arguments: options.arguments,
      content: pageWrapper(handler(match.parameters)),
      look: transition ? LOOKS[transition] : "up",
    };
  }

  /** Resolves with what the opened page is closed with. */
  navigateTo<T = unknown>(context: PageContext, url: string, options: NavigateOptions = {}): Promise<T | undefined> {
    if (context.isGone) return new Promise(() => {}); // the reader is elsewhere
    const { notFoundHandler, beforeNavigate } = this.hooks;
    const route = this.matchRoute(url, options);
    if (!route) {
      if (!notFoundHandler) throw new Error(`Not found route ${url}. No notFoundHandler!`);
      notFoundHandler(context, url);
      return Promise.resolve(NOT_FOUND as T);
    }
    if (beforeNavigate?.(context, url) === false) return new Promise(() => {}); // nobody waits for a page that opens elsewhere
    const { navigator, route: page } = context;
    return options.replace ? navigator.replace<T>(route, page) : navigator.push<T>(route);
  }

  /** Closes the page of this context, wherever it stands by now, unless `beforePop` keeps it. */
  pop(context: PageContext | undefined, result?: unknown) {
    const { navigator, route } = context ?? {};
    if (!navigator?.routes.includes(route!) || this.hooks.beforePop?.(context!) === false) return false;
    return navigator.remove(route!, result);
  }

  /** Closes this page and those below it, down to one whose URL is wanted. */
  popUntil({ navigator, route }: PageContext, isWanted: (url: string | undefined) => boolean) {
    const pages = navigator.routes.slice(0, navigator.routes.indexOf(route) + 1);
    for (const { name, context } of pages.reverse()) if (isWanted(name) || !this.pop(context)) return;
  }

  /** Closes this page and those below it, so many in all. */
  popMultiple(context: PageContext, count: number) {
    let left = count;
    this.popUntil(context, () => left-- <= 0);
  }
}
