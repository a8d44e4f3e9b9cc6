import { action, makeObservable, observable } from "mobx";
import {
  ChangeTabbarSelectedEvent,
  changeTabbarSelected,
  isTabUrl,
  TAB_PATHS,
} from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { isInTeenMode } from "#core/channels/teen_mode.ts";
import { Latest } from "#core/store/latest.ts";
import { askAgain } from "#core/user/until_answered.ts";
import { pathOf, queryOf } from "#packages/kt_foundation/url.ts";
import type { Navigator } from "#toolkit/navigator.ts";
import { tabs } from "./tabs.ts";

/** How long the screen waits for the host to say whether the app is in teen mode. Then it begins as if it were. */
const PATIENCE = 1500;

/** Which tab is shown, and whether the app is in teen mode. */
export class MainScreenStore {
  currentIndex = 0;
  /** Leads to the shown tab. */
  url = tabs[0]!.url;
  /** The tabs that have been shown, by their paths, each with the query of the URL that led there first. */
  readonly opened = observable.map<string, Record<string, string>>([], { deep: false });
  /** Unknown until the host has answered. */
  isTeenMode: boolean | undefined;
  readonly #latest = new Latest();
  #isTold = false;
  /** The tab that was asked for before the host has said whether it may be shown. */
  #awaited?: string;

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
    const patience = setTimeout(() => this.isTeenMode ?? this.setTeenMode(true), PATIENCE);
    const stay = () => (this.#awaited = undefined); // the reader has begun with what there is
    addEventListener("pointerdown", stay, { capture: true });
    const ends = [
      () => removeEventListener("pointerdown", stay, { capture: true }),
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
    if (index === this.currentIndex) {
      this.url = url;
      this.#awaited = undefined;
    } else if (index >= 0) this.#select(index, url);
  }

  /** Indices stay the same in teen mode, in which some tabs cannot be chosen. */
  onSelectTabbar(index: number, isUserAction = false) {
    if (index !== this.currentIndex) this.#select(index, tabs[index]!.url, isUserAction);
  }

  #select(index: number, url: string, isUserAction = false) {
    const { name, isForAdults } = tabs[index]!;
    const isBarred = this.isTeenMode && isForAdults;
    this.#awaited = isBarred && !this.#isTold ? url : undefined;
    if (isBarred) return;
    this.currentIndex = index;
    this.url = url;
    this.#open();
    askAgain();
    if (isUserAction) hibridge.sendEvent("onSelectTabbar", { index: String(index), url });
    this.onSelected(name);
  }

  setTeenMode(isOn: boolean) {
    const { url } = this;
    this.isTeenMode = isOn;
    if (isOn && tabs[this.currentIndex]!.isForAdults) {
      this.onSelectTabbar(0);
      this.#awaited = url;
    } else this.#open();
  }

  /** Until the teen mode is known nothing shows, and another tab may still take its turn. */
  #open() {
    const path = TAB_PATHS[this.currentIndex]!;
    if (this.isTeenMode !== undefined && !this.opened.has(path)) this.opened.set(path, queryOf(this.url));
  }

  /** A host that can't say has no teen mode. One that could before has the same as then. */
  #checkTeenMode() {
    return this.#latest.load(
      () => isInTeenMode().catch(() => undefined),
      (isOn) => {
        if (isOn !== undefined || !this.#isTold) this.setTeenMode(isOn ?? false);
        this.#isTold ||= isOn !== undefined;
        if (this.#awaited && !this.isTeenMode) this.changeSelectedByUrl(this.#awaited);
        this.#awaited = undefined;
      },
    );
  }
}
