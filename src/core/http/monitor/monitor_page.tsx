import { createContext, type ReactNode, use, useState } from "react";
import { connectivity } from "#platform/connectivity.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Route } from "#toolkit/route.ts";
import { pageName } from "./monitor_navigator_observer.ts";
import { sendMonitorRecord } from "./monitor_report.ts";

/** Pages that take longer are not reported: the reader has not waited for them. */
const LONGEST = 20_000;

let tellFirst = () => {};
/** Resolves when a page has told for the first time that its content is on screen, or has failed to come. */
export const firstContent = new Promise<void>((done) => (tellFirst = done));

class PageTiming {
  readonly #name: string | null;
  readonly #startTime = Date.now();
  #isReported = false;

  constructor(route: Route) {
    this.#name = pageName(route) ?? null;
  }

  /**
   * Tells once how long the page took until it showed its content (`showState`) or failed to. Called as the content is
   * set, it waits until that is drawn.
   */
  report(showState: boolean, { isLocalCache = false } = {}) {
    if (this.#isReported) return;
    this.#isReported = true;
    tellFirst();
    const send = () => this.#send(showState, isLocalCache);
    // React draws between the two.
    if (showState) requestAnimationFrame(() => requestAnimationFrame(send));
    else send();
  }

  #send(showState: boolean, isLocalCache: boolean) {
    const time = Date.now() - this.#startTime;
    if (time <= 0 || time > LONGEST) return;
    void sendMonitorRecord("page", {
      fullName: this.#name,
      pageName: this.#name,
      isLocalCache,
      isNetworkConnect: !isLocalCache,
      netType: connectivity(),
      showState,
      startTime: this.#startTime,
      time,
    });
  }
}

const CurrentTiming = createContext<PageTiming | undefined>(undefined);

/** The timing of the page around this component: `useMonitorPage()?.report(true)` once its first content is on screen. */
export const useMonitorPage = () => use(CurrentTiming);

/** Times a page from its first rendering on. */
function MonitorPage({ children }: { children: ReactNode }) {
  const { route } = usePageContext();
  const [timing] = useState(() => new PageTiming(route));
  return <CurrentTiming value={timing}>{children}</CurrentTiming>;
}

/** The page, timed: the router wraps every page that it opens. */
export const toMonitorPage = (page: ReactNode) => <MonitorPage>{page}</MonitorPage>;
