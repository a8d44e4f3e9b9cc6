import { action, computed, makeObservable, observable, reaction } from "mobx";
import { createContext, use } from "react";
import { askAgain } from "#core/user/until_answered.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { connectivity } from "#platform/connectivity.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";

/** What an empty list shows: nothing, that it loads, that there is nothing, or that it could not load. */
export type EmptyStatus = "idle" | "loading" | "completed" | "failed";
type HeaderStatus = "idle" | "canRefresh" | "refreshing" | "completed" | "failed";
export type FooterStatus = "idle" | "loading" | "noMore" | "failed";

/** One request of the frame to its page. */
export interface ScrollerLoad {
  readonly pageIndex: number;
  /** With page 1: how many pages it is to bring, as the list is loaded anew where it stands. Absent: one. */
  readonly pages?: number;
  /** The reader has pulled the list for it. */
  readonly isPulled?: boolean;
  /** Tells when a newer load has overtaken this one or the page has closed: then its answer no longer counts. */
  readonly signal: AbortSignal;
}

type RefreshParams = Record<string, unknown>;

interface RefreshRequest {
  /** Whether the list goes to its top and shows the header, as if the reader had pulled it; else it stays where it is. */
  needMove?: boolean;
  /** How long the header takes to open, in milliseconds. */
  duration?: number;
}

/** What the page tells its frame; read anew at every step, as a stored page changes it. */
export interface ScrollerOptions {
  /** Load page 1 when the frame is first shown. */
  autoload?: boolean;
  isEmpty?: boolean;
  /** The last page has been loaded. */
  noMore?: boolean;
  /** After page 1 keep loading until this many pages are there. */
  minPages?: number;
  /** What has been there for longer is loaded anew when the reader comes back to the app; in milliseconds. Absent: hours. */
  freshFor?: number;
  /** Loads and stores a page; fails when it could not. */
  onLoad?: (load: ScrollerLoad) => Promise<unknown>;
  /** Loads page 1 for `refresh` in a way of its own. */
  onRefresh?: (params: RefreshParams, load: ScrollerLoad) => unknown;
}

const TOP_UP_PAUSE = 50;
const SHORTEST_RETRY = 1000;
/** A reader who has chosen another order sees after so many milliseconds that the list loads. */
const PATIENCE = 300;
/** Whoever takes up the app in the morning sees today: offers have ended by then, and "刚刚" is no longer true. */
export const HOURS = 3 * 3_600_000;
/** A list is loaded anew up to so many pages at once. Readers who were further down are taken to the end of those. */
const MOST_AGAIN = 10;

/** What the page has set just before is drawn by then. React draws in a message of its own, which no timer waits for. */
const pageDrawn = () =>
  new Promise<void>((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      done();
    };
    port2.postMessage(null);
  });

const succeeds = (load: Promise<unknown>) =>
  load.then(
    () => true,
    (error) => {
      ZqLogger.error(`A list could not load a page: ${error}`);
      return false;
    },
  );

/** Decides which page of a list is loaded when, and what the frame shows around the list meanwhile. */
export class ScrollerController {
  emptyStatus: EmptyStatus = "idle";
  headerStatus: HeaderStatus = "idle";
  loadStatus: Exclude<FooterStatus, "noMore"> = "idle";
  hasNoMore = false;
  /** The last page that was loaded; 0 while there is none, or only those of another order or filter. */
  pageIndex = 1;
  /** The rows are still those of another order or filter, and don't show: the new ones take their time or have failed. */
  isOutdated = false;
  /** Page 1 has been loaded anew under a reader who stays where they are, whatever comes above them. */
  keepsPlace = false;
  /** The pull-down header, while there is one; its height is that of the drawing. */
  header?: { height: number; completeDuration: number };
  /** Brings the header into sight as a pull does. */
  openHeader?: (duration?: number) => void;
  /** Whether the reader has scrolled past the first row, and what brings that to the top. */
  isPastStart?: () => boolean;
  goToStart?: () => void;
  /** Called before the rows go: without their room what stands above them would slide down under the reader's finger. */
  keepRoom?: () => void;
  /** Told after every load: the reader may still see the end of the list. */
  onLoaded?: () => void;
  /** Calls once the reader sees the list; set while that is in the page. */
  whenSeen?: (then: () => void) => void;
  #page: ScrollerOptions = {};
  #newest = new AbortController();
  #isFirstLoading = false;
  #next?: Promise<void>;
  /** When page 1 was last asked for; after a failure it counts as old at once. */
  #askedAt = Number.POSITIVE_INFINITY;

  constructor() {
    makeObservable(this, {
      emptyStatus: observable,
      headerStatus: observable,
      loadStatus: observable,
      hasNoMore: observable,
      isOutdated: observable,
      footerStatus: computed,
      update: action,
      setEmptyStatus: action,
      setHeaderStatus: action,
      setLoadStatus: action,
      setOutdated: action,
    });
  }

  /** The end of the list outlasts the load that brought it. */
  get footerStatus(): FooterStatus {
    return this.hasNoMore ? "noMore" : this.loadStatus;
  }

  get isInPage() {
    return !!this.whenSeen;
  }

  setEmptyStatus(status: EmptyStatus) {
    this.emptyStatus = status;
  }

  setHeaderStatus(status: HeaderStatus) {
    this.headerStatus = status;
  }

  setLoadStatus(status: Exclude<FooterStatus, "noMore">) {
    this.loadStatus = status;
  }

  setOutdated(isOutdated: boolean) {
    if (isOutdated && !this.isOutdated && !this.#page.isEmpty) this.keepRoom?.();
    this.isOutdated = isOutdated;
  }

  update(page: ScrollerOptions) {
    this.#page = page;
    this.hasNoMore = !!page.noMore;
  }

  /** The frame is there. Gives the function for its end: what still loads then changes nothing. */
  start() {
    this.#overtake();
    if (this.#page.autoload) {
      this.setEmptyStatus("loading");
      void this.#loadFirst();
    }
    const unfollow = reaction(
      () => lifecycle.get() === "resumed" && connectivity() !== "none",
      (isBack) => isBack && this.#renewOld(),
    );
    return () => {
      unfollow();
      this.#newest.abort();
      this.#page = {};
    };
  }

  /** After a pull-down. Until the load has succeeded the list stays as it is, and can go on from where it ends. */
  async onReload() {
    this.setHeaderStatus("refreshing");
    await this.#loadFirst({ isSameList: true, isPulled: true });
  }

  /** Loads page 1 again as if the reader had pulled the list; or all that it shows, and leaves them where they are. */
  async requestRefresh({ needMove = true, duration }: RefreshRequest = {}) {
    await pageDrawn();
    if (!needMove) {
      this.#sayThatItLoads();
      return this.#loadFirst({ isSameList: true, pages: Math.max(1, Math.min(this.pageIndex, MOST_AGAIN)) });
    }
    if (this.headerStatus === "refreshing") return;
    this.openHeader?.(duration);
    await this.onReload();
  }

  /** Somebody else reads: nothing that still loads is for them. What the list shows is loaded anew once they see it. */
  meetReader() {
    const signal = this.#overtake();
    this.#sayThatItLoads();
    this.whenSeen?.(() => signal.aborted || void this.requestRefresh({ needMove: false }));
  }

  /** The app or the network is back: what is old is loaded anew once the reader sees it, and they stay where they are. */
  #renewOld() {
    const { freshFor = HOURS } = this.#page;
    if (this.pageIndex > MOST_AGAIN) return; // their place is worth more
    const isOld = () => Date.now() - this.#askedAt > freshFor;
    // The page may ask anew by itself meanwhile.
    if (isOld()) this.whenSeen?.(() => isOld() && void this.requestRefresh({ needMove: false }));
  }

  /** After a tap on a retry button; long enough to be seen. */
  async onEmptyLoad() {
    this.setEmptyStatus("loading");
    await this.#loadFirst({ shortest: SHORTEST_RETRY });
  }

  /**
   * Loads page 1 for another order or filter, and shows it from its first row. Gives what the page gives, or its failure;
   * then the list offers to try again in place of its old rows. These also go when the new ones take long.
   */
  async refresh(params: RefreshParams = {}) {
    await pageDrawn();
    return new Promise((resolve) => {
      const ask = async (load: ScrollerLoad) => {
        const { onLoad, onRefresh } = this.#page;
        const result = (async () => (onRefresh ? onRefresh(params, load) : onLoad?.(load)))();
        resolve(result);
        const patience = setTimeout(() => load.signal.aborted || onRefresh || this.#hideRows(), PATIENCE);
        await result.finally(() => clearTimeout(patience));
      };
      this.#sayThatItLoads();
      void this.#loadFirst({ ask });
    });
  }

  /** Near the end of the list. */
  async onLoadMore() {
    if (this.#isFirstLoading || this.footerStatus === "loading" || this.footerStatus === "noMore") return;
    const { signal } = this.#newest;
    this.setLoadStatus("loading");
    const isLoaded = await succeeds(this.#loadNext());
    if (signal.aborted) return;
    this.setLoadStatus(isLoaded ? "idle" : "failed");
    if (isLoaded && this.emptyStatus === "failed") this.setEmptyStatus("completed"); // the next page has made up for a failed refresh
    this.onLoaded?.();
  }

  /** What still loads belongs to the list that a new page 1 is about to replace. */
  #overtake() {
    this.#newest.abort();
    this.#newest = new AbortController();
    this.#next = undefined;
    this.#isFirstLoading = false;
    this.setLoadStatus("idle");
    return this.#newest.signal;
  }

  #hideRows() {
    this.setOutdated(true);
    this.setEmptyStatus("loading");
  }

  /** Where no rows show. */
  #sayThatItLoads() {
    if (this.#page.isEmpty || this.isOutdated) this.setEmptyStatus("loading");
  }

  async #loadFirst({ ask = this.#ask, shortest = 0, isSameList = false, isPulled = false, pages = 1 } = {}) {
    const signal = this.#overtake();
    askAgain();
    this.#isFirstLoading = true;
    this.#askedAt = Date.now();
    this.keepsPlace = isSameList && !isPulled;
    if (!isSameList) this.pageIndex = 0;
    const isSeen = wait(shortest);
    const isLoaded = await succeeds(ask({ pageIndex: 1, pages, isPulled, signal }));
    if (signal.aborted) return;
    this.#isFirstLoading = false;
    if (isLoaded) this.pageIndex = pages;
    else this.#askedAt = Number.NEGATIVE_INFINITY;
    this.setOutdated(!this.pageIndex);
    // Asked before the rows are drawn: from then on the page itself may be on its way to one of them.
    const isPast = isLoaded && !isSameList && this.isPastStart?.();
    if (isPast) void pageDrawn().then(() => signal.aborted || this.goToStart?.());
    const status = isLoaded && (await succeeds(this.#topUp(signal))) ? "completed" : "failed";
    await isSeen; // rows don't wait for it: the page may have to lead to one of them
    if (signal.aborted) return;
    this.setEmptyStatus(status);
    if (this.headerStatus === "refreshing") this.setHeaderStatus(status); // the header may belong to a load that this one has overtaken
    this.onLoaded?.();
  }

  async #topUp(signal: AbortSignal) {
    for (;;) {
      await wait(TOP_UP_PAUSE);
      const { noMore, minPages = 0 } = this.#page;
      if (signal.aborted || noMore || this.pageIndex >= minPages) return;
      await this.#loadNext();
    }
  }

  /** Whoever asks for the next page while it loads shares that load. */
  #loadNext() {
    const { signal } = this.#newest;
    const pageIndex = this.pageIndex + 1;
    this.#next ??= this.#ask({ pageIndex, signal })
      .then(() => {
        if (!signal.aborted) this.pageIndex = pageIndex;
      })
      .finally(() => {
        if (!signal.aborted) this.#next = undefined;
      });
    return this.#next;
  }

  #ask = async (load: ScrollerLoad) => {
    await this.#page.onLoad?.(load);
  };
}

export const CurrentScroller = createContext<ScrollerController | null>(null);

/** The controller of the nearest list frame above. */
export const useScroller = () => use(CurrentScroller);
