import { action, makeObservable, observable } from "mobx";
import {
  ChangeTabbarSelectedEvent,
  changeTabbarSelected,
  isTabUrl,
  TAB_PATHS,
} from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { pathOf } from "#packages/kt_foundation/url.ts";
import type { Navigator } from "#toolkit/navigator.ts";
import { tabs } from "./tabs.ts";

/** How long the screen stays empty for a host that does not say whether the app is in teen mode. */
const PATIENCE = 1500;

/** Which tab is shown, and whether the app is in teen mode. */
export class MainScreenStore {
  currentIndex = 0;
  /** Leads to the shown tab; a page that is opened for it reads the query. */
  url = tabs[0]!.url;
  /** Unknown until the host has answered. */
  isTeenMode: boolean | undefined;

  constructor(readonly onSelected: (tab: string) => void) {
    makeObservable(this, {
      currentIndex: observable,
      isTeenMode: observable,
      changeSelectedByUrl: action,
      onSelectTabbar: action,
      setTeenMode: action,
    });
  }

  /** Follows the host and the module's tab URLs. Gives the function that ends it. */
  start(navigator: Navigator) {
    void this.#checkTeenMode();
    const patience = setTimeout(() => this.isTeenMode ?? this.setTeenMode(false), PATIENCE);
    const ends = [
      hibridge.addListener("TeenModeUpdate", () => void this.#checkTeenMode()),
      hibridge.addListener("PopToRoot", (_, { url }) => {
        if (url && isTabUrl(url)) Application.eventBus.fire(new ChangeTabbarSelectedEvent(changeTabbarSelected, url));
        navigator.popUntil((route) => route === navigator.routes[0]);
      }),
      Application.eventBus.on(ChangeTabbarSelectedEvent, ({ name, url }) => {
        if (name === changeTabbarSelected) this.changeSelectedByUrl(url);
      }),
    ];
    return () => {
      clearTimeout(patience);
      for (const end of ends) end();
    };
  }

  /** Selects the tab of a URL; other URLs change nothing. */
  changeSelectedByUrl(url: string) {
    const index = TAB_PATHS.indexOf(pathOf(url));
    if (index < 0) return;
    this.onSelectTabbar(index);
    if (index === this.currentIndex) this.url = url;
  }

  /** Indices stay the same in teen mode, in which some tabs cannot be chosen. */
  onSelectTabbar(index: number, isUserAction = false) {
    const { name, url, isForAdults } = tabs[index]!;
    if (index === this.currentIndex || (this.isTeenMode && isForAdults)) return;
    this.currentIndex = index;
    this.url = url;
    if (isUserAction) hibridge.sendEvent("onSelectTabbar", { index: String(index), url });
    this.onSelected(name);
  }

  setTeenMode(isOn: boolean) {
    this.isTeenMode = isOn;
    if (isOn && tabs[this.currentIndex]!.isForAdults) this.onSelectTabbar(0);
  }

  async #checkTeenMode() {
    const answer = await hibridge.invoke("/teenmode/status").catch(() => undefined); // a host that can't say has none
    this.setTeenMode(answer?.data?.status === 1);
  }
}
