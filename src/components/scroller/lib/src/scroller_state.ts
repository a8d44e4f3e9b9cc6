import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { type RefreshRequest, ScrollerController } from "./controller.ts";

/** One request of the frame to its page. `signal` tells when a newer load has overtaken it. */
export interface ScrollerLoad {
  readonly pageIndex: number;
  readonly signal?: AbortSignal;
}

export type RefreshParams = Record<string, unknown>;

/** What the page tells its frame; read anew at every step, as a stored page changes it. */
export interface ScrollerView {
  controller?: ScrollerController;
  /** Load page 1 when the frame is first shown. */
  autoload?: boolean;
  isEmpty?: boolean;
  /** The last page has been loaded. */
  noMore?: boolean;
  /** After page 1 keep loading until this many pages are there. */
  minPages?: number;
  /** Loads and stores a page; fails when it could not. */
  onLoad: (load: ScrollerLoad) => Promise<unknown>;
  /** Loads page 1 for `refresh`, such as with another order. */
  onRefresh?: (params: RefreshParams, load: ScrollerLoad) => unknown;
}

const TOP_UP_PAUSE = 50;
const SHORTEST_RETRY = 1000;

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const succeeds = (load: Promise<unknown>) =>
  load.then(
    () => true,
    (error) => {
      ZqLogger.error(`A list could not load a page: ${error}`);
      return false;
    },
  );

/** Decides which page is loaded when, and what the slots of the frame show meanwhile. */
export class ScrollerState {
  view: ScrollerView;
  readonly controller: ScrollerController;
  /** The last page that was loaded; 0 while page 1 is on its way or has failed. */
  pageIndex = 1;
  /** The pull-down header, while there is one. */
  header?: { height: number; completeDuration: number };
  /** Brings the header into sight as a pull does. */
  openHeader?: (duration?: number) => void;
  /** Told after every load, when the list may still be too short for the screen. */
  onLoaded?: () => void;
  #newest = new AbortController();
  #isFirstLoading = false;
  #next?: Promise<void>;

  constructor(view: ScrollerView) {
    this.view = view;
    this.controller =
      view.controller ?? new ScrollerController({ initialEmptyStatus: view.autoload ? "loading" : "idle" });
    this.controller.setNoMore(!!view.noMore);
  }

  /** Called when the frame is first shown. */
  async start() {
    this.controller.frame = this;
    if (!this.view.autoload) return;
    this.controller.setEmptyStatus("loading");
    await this.#loadFirst();
  }

  /** The frame is gone: what still loads changes nothing. */
  stop() {
    this.#newest.abort();
    this.controller.frame = undefined;
  }

  update(view: ScrollerView) {
    if (!!view.noMore !== !!this.view.noMore) this.controller.setNoMore(!!view.noMore);
    this.view = view;
  }

  /** After a pull-down. An empty list keeps what it shows until the load ends. */
  async onReload() {
    this.controller.setHeaderStatus("refreshing");
    await this.#loadFirst();
  }

  async requestRefresh({ needMove = true, duration }: RefreshRequest) {
    if (needMove) {
      if (this.controller.headerStatus === "refreshing") return;
      this.openHeader?.(duration);
    }
    await this.onReload();
  }

  /** After a tap on a retry button; long enough to be seen. */
  async onEmptyLoad() {
    this.controller.setEmptyStatus("loading");
    await this.#loadFirst(SHORTEST_RETRY);
  }

  /** Near the end of the list. */
  async onLoadMore() {
    const { controller } = this;
    if (this.#isFirstLoading || controller.footerStatus === "loading" || controller.footerStatus === "noMore") return;
    const { signal } = this.#newest;
    controller.setLoadStatus("loading");
    const isLoaded = await succeeds(this.#loadNext());
    if (signal.aborted) return;
    controller.setLoadStatus(isLoaded ? "idle" : "failed");
    if (isLoaded && this.pageIndex === 1) controller.setEmptyStatus("completed"); // it made up for a failed refresh
    this.onLoaded?.();
  }

  /** Hands page 1 to the page's own refresh and gives its result. */
  async refresh(params: RefreshParams = {}) {
    const load = this.#overtake();
    this.pageIndex = 1;
    try {
      const result = await this.view.onRefresh?.(params, load);
      this.#finish(load, true);
      return result;
    } catch (error) {
      if (!load.signal.aborted) this.pageIndex = 0;
      this.#finish(load, false);
      throw error;
    }
  }

  /** What still loads belongs to the list that a new page 1 is about to replace. */
  #overtake() {
    this.#newest.abort();
    this.#newest = new AbortController();
    this.#next = undefined;
    this.#isFirstLoading = false;
    this.controller.setLoadStatus("idle");
    return { pageIndex: 1, signal: this.#newest.signal };
  }

  async #loadFirst(shortest = 0) {
    const load = this.#overtake();
    this.#isFirstLoading = true;
    this.pageIndex = 0;
    const [isFirstLoaded] = await Promise.all([succeeds(this.#ask(load)), pause(shortest)]);
    if (load.signal.aborted) return;
    this.#isFirstLoading = false;
    if (isFirstLoaded) this.pageIndex = 1;
    this.#finish(load, isFirstLoaded && (await succeeds(this.#topUp(load.signal))));
  }

  /** Also ends what an overtaken load had begun to show. */
  #finish({ signal }: { signal: AbortSignal }, isLoaded: boolean) {
    if (signal.aborted) return;
    const status = isLoaded ? "completed" : "failed";
    this.controller.setEmptyStatus(status);
    if (this.controller.headerStatus === "refreshing") this.controller.setHeaderStatus(status);
    this.onLoaded?.();
  }

  async #topUp(signal: AbortSignal) {
    for (;;) {
      await pause(TOP_UP_PAUSE);
      const { noMore, minPages = 0 } = this.view;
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

  async #ask(load: ScrollerLoad) {
    await this.view.onLoad(load);
  }
}
