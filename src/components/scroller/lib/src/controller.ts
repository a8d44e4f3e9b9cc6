import { action, computed, makeObservable, observable } from "mobx";

/** What an empty list shows: nothing, that it loads, that there is nothing, or that it could not load. */
export type EmptyStatus = "idle" | "loading" | "completed" | "failed";
export type HeaderStatus = "idle" | "canRefresh" | "refreshing" | "completed" | "failed";
export type FooterStatus = "idle" | "loading" | "noMore" | "failed";

export interface RefreshRequest {
  /** Whether the list goes to its top and shows the header, as if the reader had pulled it. */
  needMove?: boolean;
  /** How long the header takes to open, in milliseconds. */
  duration?: number;
}

interface ScrollerControllerOptions {
  initialEmptyStatus?: EmptyStatus;
  initialLoadStatus?: FooterStatus;
}

/** What a list frame shows around its list, and the page's way to ask it for a refresh. */
export class ScrollerController {
  emptyStatus: EmptyStatus;
  headerStatus: HeaderStatus = "idle";
  loadStatus: Exclude<FooterStatus, "noMore"> = "idle";
  hasNoMore: boolean;
  /** The frame that this controller belongs to, once it is shown. */
  frame?: { requestRefresh(request: RefreshRequest): Promise<void>; onLoadMore(): Promise<void> };

  constructor({ initialEmptyStatus = "idle", initialLoadStatus = "idle" }: ScrollerControllerOptions = {}) {
    this.emptyStatus = initialEmptyStatus;
    this.hasNoMore = initialLoadStatus === "noMore";
    if (initialLoadStatus !== "noMore") this.loadStatus = initialLoadStatus;
    makeObservable(this, {
      emptyStatus: observable,
      headerStatus: observable,
      loadStatus: observable,
      hasNoMore: observable,
      footerStatus: computed,
      setEmptyStatus: action,
      setHeaderStatus: action,
      setLoadStatus: action,
      setNoMore: action,
    });
  }

  /** The end of the list outlasts the load that brought it. */
  get footerStatus(): FooterStatus {
    return this.hasNoMore ? "noMore" : this.loadStatus;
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

  setNoMore(hasNoMore: boolean) {
    this.hasNoMore = hasNoMore;
  }

  /** Loads page 1 again; by default the list moves as if it had been pulled. */
  async requestRefresh(request: RefreshRequest = {}) {
    await this.frame?.requestRefresh(request);
  }

  async requestLoading() {
    await this.frame?.onLoadMore();
  }
}
