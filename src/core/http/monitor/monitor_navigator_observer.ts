import type { NavigatorObserver, Route } from "#toolkit/route.ts";

const NO_NAME = "noPageName";

/** The name to report: addresses, and those within them, can carry a key that signs the reader in, or a whole picture. */
export const pageName = ({ name }: Route) =>
  name?.replace(/((?:privatekey|videoCoverBase64)(?:=|%3D))(?:(?!%26|&|#).)*/gi, "$1");

/** Knows the page on which a measurement starts. The observers of all navigators share one stack of names. */
export class MonitorNavigatorObserver implements NavigatorObserver {
  static readonly stack: (string | undefined)[] = [NO_NAME];

  /** The name of the page opened last; a page may have none. */
  static get currentPage() {
    const { stack } = MonitorNavigatorObserver;
    return stack.length ? stack.at(-1) : NO_NAME;
  }

  didPush(route: Route) {
    MonitorNavigatorObserver.stack.push(pageName(route));
  }

  didPop(route: Route) {
    this.didRemove(route);
  }

  didRemove(route: Route) {
    const { stack } = MonitorNavigatorObserver;
    const place = stack.lastIndexOf(pageName(route));
    if (place >= 0) stack.splice(place, 1);
  }

  didReplace(route: Route, previous?: Route) {
    if (previous) this.didRemove(previous);
    this.didPush(route);
  }
}
