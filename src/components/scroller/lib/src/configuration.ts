import { createContext, type ReactNode, use } from "react";
import type { EmptyStatus, FooterStatus, HeaderStatus } from "./controller.ts";

/** What the slots of the list frames below show. */
export interface ScrollerConfiguration {
  headerHeight: number;
  /** How long the header shows that a refresh has ended, in milliseconds. */
  refreshCompleteDuration: number;
  headerBuilder: (status: HeaderStatus) => ReactNode;
  emptyBuilder: (status: EmptyStatus) => ReactNode;
  footerHeight: number;
  footerBuilder: (status: FooterStatus) => ReactNode;
}

export const CurrentConfiguration = createContext<ScrollerConfiguration | null>(null);

export const useScrollerConfiguration = () => use(CurrentConfiguration);
