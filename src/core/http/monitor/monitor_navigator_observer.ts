import type { NavigatorObserver, Route } from "#toolkit/route.ts";

const NO_NAME = "noPageName";

/** Addresses can carry a key that signs the reader in. */
const withoutKey = (name?: string) => name?.replace(/([?&]privatekey=)[^&#]*/gi, "$1");

/** Knows the page on which a measurement starts. The observers of all navigators share one stack of names. */
export class MonitorNavigatorObserver implements NavigatorObserver {
  static readonly stack: (string | undefined)[] = [NO_NAME];

  /** The name of the page opened last; a page may have none. */
  static get currentPage() {
    const { stack } = MonitorNavigatorObserver;
    return stack.length ? stack.at(-1) : NO_NAME;
  }

  didPush({ name }: Route) {
    MonitorNavigatorObserver.stack.push(withoutKey(name));
  }

  didPop() {
    MonitorNavigatorObserver.stack.pop();
  }

  didRemove({ name }: Route) {
    const { stack } = MonitorNavigatorObserver;
    const place = stack.lastIndexOf(withoutKey(name));
    if (place >= 0) stack.splice(place, 1);
  }

  didReplace(route: Route) {
    this.didPop();
    this.didPush(route);
  }
}
