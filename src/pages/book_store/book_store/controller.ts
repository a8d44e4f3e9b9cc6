import { action, makeObservable, observable } from "mobx";
import { GotoTopEvent, GotoTopSettingEvent } from "#components/events/goto_top_event.ts";
import { Application } from "#core/application.ts";

const GOTO_TOP = "GotoStoreTop";
/** Scrolled further than this, the list has left its picture behind the header's labels. */
export const PICTURE_END = 50;
/** Scrolled further than this, the main tab bar offers the way back to the top. */
const NEAR_TOP = 250;

/** A store tab whose page is there. */
interface AttachedTab {
  readonly name: string;
  /** Whether a picture lies under the header while the list is at its top. */
  readonly hasTopPicture: boolean;
  /** How far the list is scrolled, in pixels. */
  readonly offset: number;
  scrollToTop(): void;
}

/** Keeps a store's header, and the main tab bar's way back to the top, in step with the tab that is shown. */
export class Controller {
  /** The header's labels lie on a picture. */
  isTitleOnPicture = false;
  #isGotoTopOffered = false;
  /** Ends what the store hears while it is in sight. */
  #leave?: () => void;
  #activeTab?: string;
  readonly #attachedTabs = new Set<AttachedTab>();

  constructor() {
    makeObservable(this, { isTitleOnPicture: observable, sync: action });
  }

  /** The store is in sight: until it goes, the main tab bar is in step with it, not with another one. */
  appear = () => {
    this.#leave ??= Application.eventBus.on(GotoTopEvent, ({ name }) => {
      if (name === GOTO_TOP) this.#active?.scrollToTop();
    });
    this.#offerGotoTop();
  };

  disappear = () => {
    this.#leave?.();
    this.#leave = undefined;
  };

  /** The first tab is the active one until another is chosen. Gives the function that takes it away. */
  attachTab(tab: AttachedTab) {
    this.#attachedTabs.add(tab);
    this.setActiveTab(this.#active?.name ?? tab.name);
    return () => {
      this.#attachedTabs.delete(tab);
      this.sync(this.#active);
    };
  }

  setActiveTab(name: string) {
    this.#activeTab = name;
    this.sync(this.#active);
  }

  /** Called at every scroll of a tab; others than the active one change nothing. */
  sync(tab: AttachedTab | undefined) {
    if (tab && tab.name !== this.#activeTab) return;
    const offset = tab?.offset ?? 0;
    if (!tab?.hasTopPicture) this.isTitleOnPicture = false;
    else if (offset !== PICTURE_END) this.isTitleOnPicture = offset < PICTURE_END;

    const isOffered = offset > NEAR_TOP;
    if (isOffered === this.#isGotoTopOffered) return;
    this.#isGotoTopOffered = isOffered;
    if (this.#leave) this.#offerGotoTop();
  }

  #offerGotoTop() {
    Application.eventBus.fire(new GotoTopSettingEvent(GOTO_TOP, this.#isGotoTopOffered));
  }

  get #active() {
    return [...this.#attachedTabs].find(({ name }) => name === this.#activeTab);
  }
}
