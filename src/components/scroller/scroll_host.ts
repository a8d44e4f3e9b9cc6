import { createContext, type RefObject, use } from "react";

/** The element that scrolls a piece of a page: a positioned one, with `data-scroller`, by which pictures find it. */
export interface ScrollHost {
  readonly element: RefObject<HTMLElement | null>;
  /** How much of its upper edge a pinned bar covers, in pixels. */
  readonly pinned: number;
}

/** Whether a piece of the page takes room in it. Another may stand in its place for now, in the same frame. */
export const isLaidOut = (piece: Element) => piece.getClientRects().length > 0;

export const CurrentScrollHost = createContext<ScrollHost | null>(null);

export const useScrollHost = () => use(CurrentScrollHost);
