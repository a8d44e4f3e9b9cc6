import { createContext, type RefObject, use } from "react";

/** The element that scrolls a piece of a page; a positioned one. */
export interface ScrollHost {
  readonly element: RefObject<HTMLElement | null>;
  /** How much of its upper edge a pinned bar covers, in pixels. */
  readonly pinned: number;
}

export const CurrentScrollHost = createContext<ScrollHost | null>(null);

export const useScrollHost = () => use(CurrentScrollHost);
