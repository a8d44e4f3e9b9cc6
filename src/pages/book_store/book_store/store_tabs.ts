import { action, makeObservable, observable, observableRef, reaction } from "mobx";
import { ChangeTabbarSelectedEvent, changeTabbarSelected } from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { Debouncer } from "#core/debounce/debounce.ts";
import { individualization } from "#core/storage/individualization.ts";
import { queryOf } from "#packages/kt_foundation/url.ts";
import { BookStoreMembership } from "../services/book_store_membership.ts";
import { getInitialTab, keepLastTab, loadInitialTabRemoteState } from "../services/initial_tab.ts";

const TAB_NAMES = ["recommend", "membership", "index", "yqTab", "caTab"] as const;
export type StoreTabName = (typeof TAB_NAMES)[number];

/** What concerns only later openings waits until this one is over; in milliseconds. */
const CALM = 1000;

/** Which tabs a store screen has, on which of them it opens, and whose wish to switch it follows. */
export class StoreTabs {
  /** Unknown until the reader's choices and membership have been read. */
  names?: readonly StoreTabName[];
  initialTabName?: StoreTabName;
  /** Moves the tab bar, once it is there. */
  animateTo?: (index: number) => void;
  readonly #catName: string;
  /** Tabs that were asked for while the store did not know which it has. */
  #requests: string[] = [];
  #ends: (() => void)[] = [];
  #isOver = false;
  #shown?: StoreTabName;

  constructor(catName: string) {
    this.#catName = catName;
    makeObservable(this, { names: observableRef, initialTabName: observable, setNames: action, requestTab: action });
  }

  /** Opens the store. Only one that is the first page of its container follows tab URLs. Gives the function that ends it. */
  start(isFirstPage: boolean) {
    this.#isOver = false;
    const debouncer = new Debouncer(CALM);
    const learnFirstTab = () =>
      debouncer.run(() => {
        if (this.names) void loadInitialTabRemoteState(this.names); // otherwise the opening page asks when it knows the tabs' names
      });
    this.#ends = [
      hibridge.addListener("login", () => {
        void BookStoreMembership.isShow(); // asked for the next opening
        learnFirstTab();
      }),
      hibridge.addListener("logout", learnFirstTab),
      () => debouncer.cancel(),
    ];
    if (isFirstPage) {
      const follow = ({ name, url }: ChangeTabbarSelectedEvent) => {
        if (name === changeTabbarSelected && url) this.requestTab(queryOf(url).catName ?? "");
      };
      this.#ends.push(Application.eventBus.on(ChangeTabbarSelectedEvent, follow));
    }
    void this.#open().then(learnFirstTab);
    return () => {
      this.#isOver = true;
      for (const end of this.#ends) end();
    };
  }

  async #open() {
    const [hasMembership] = await Promise.all([BookStoreMembership.isShow(), individualization.read()]);
    if (this.#isOver) return;
    if (hasMembership) this.#ends.push(BookStoreMembership.watchForceEnter(() => this.goToTab("membership")));
    const learnNames = () =>
      this.setNames(
        TAB_NAMES.filter((name) =>
          name === "membership" ? hasMembership : name !== "recommend" || individualization.recommend,
        ),
      );
    learnNames();
    for (const name of this.#requests) this.requestTab(name);
    const wanted = this.#isVisible(this.#catName) ? this.#catName : await getInitialTab({ isOpening: true });
    if (this.#isOver) return;
    if (!this.initialTabName) this.requestTab(this.#isVisible(wanted) ? wanted : this.names![0]!);
    this.didTabChanged(this.initialTabName!);
    this.#ends.push(reaction(() => individualization.recommend, learnNames)); // readers can switch that tab off
  }

  /** Tabs that begin anew for it begin where the reader is, or else with the first. */
  setNames(names: readonly StoreTabName[]) {
    this.names = names;
    if (this.#shown) this.initialTabName = this.#isVisible(this.#shown) ? this.#shown : names[0];
  }

  #isVisible(name: string): name is StoreTabName {
    return !!this.names?.includes(name as StoreTabName);
  }

  /** Shows a tab; a store that is still opening opens on it. */
  requestTab(name: string) {
    if (!this.names) this.#requests.push(name);
    else if (!this.#isVisible(name)) return;
    else if (this.animateTo) this.goToTab(name);
    else this.initialTabName = name;
  }

  goToTab = (name: string) => {
    if (this.#isVisible(name)) this.animateTo?.(this.names!.indexOf(name));
  };

  didTabChanged(name: StoreTabName) {
    this.#shown = name;
    void keepLastTab(name);
  }
}
