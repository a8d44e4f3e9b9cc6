import { createContext, use } from "react";
import type { Navigator } from "./navigator.ts";
import type { Overlay } from "./overlay.tsx";

/** Where a piece of the screen stands. Functions outside components take it as an argument. */
export interface PageContext {
  readonly navigator: Navigator;
  readonly root: Navigator;
  readonly overlay: Overlay;
  /** The host's container that shows this page; absent on the root navigator. */
  readonly container?: { readonly address: string };
}

export const CurrentPage = createContext<PageContext | null>(null);

export function usePageContext(): PageContext {
  const context = use(CurrentPage);
  if (!context) throw new Error("There is no navigator above this component.");
  return context;
}
