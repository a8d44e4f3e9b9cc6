import { action, makeObservable, observable } from "mobx";
import { pathOf } from "#packages/kt_foundation/url.ts";

/** The paths of the main screen's tabs, in their order. */
export const TAB_PATHS = ["/store", "/bookshelf", "/community", "/welfare", "/my"];

/** Whether a URL is that of the main screen, which holds the tabs. */
export const isHome = (url = "") => pathOf(url) === "/_main";

export const isTabUrl = (url: string) => TAB_PATHS.includes(pathOf(url));

/** Its name for a tab switch. */
export const changeTabbarSelected = "TabbarSelected";

/** Asks the main screen for the tab of a URL; the tab's page may read more from the URL's query. */
export class ChangeTabbarSelectedEvent {
  constructor(
    readonly name: string,
    readonly url: string,
  ) {}
}

/** Whether the main tab bar is in sight, the same whoever reads; a page hides it while it needs the room. */
class ObservableZqMainScreenTabbar {
  isVisible = true;

  constructor() {
    makeObservable(this, { isVisible: observable, show: action, hide: action });
  }

  show() {
    this.isVisible = true;
  }

  hide() {
    this.isVisible = false;
  }
}

export const zqTabBar = new ObservableZqMainScreenTabbar();
