import { createContext, type ReactNode, use, useEffect, useEffectEvent } from "react";
import type { Navigator } from "./navigator.ts";

/** How a route comes and goes: a class of the navigator's style sheet. */
export type RouteLook = "push" | "up" | "fade" | "left" | "right" | "dialog" | "sheet" | "plain";

export interface Route {
  readonly id: number;
  readonly name?: string;
  readonly arguments?: unknown;
  readonly content: ReactNode;
  readonly look: RouteLook;
  /** Asked before the reader's own going back, not by `pop`. */
  mayPop?: () => boolean;
  /** Resolves the promise that `push` gave. */
  readonly complete: (result?: any) => void;
  /** What had the focus when the route was covered. */
  focused?: Element | null;
}

export type NewRoute = Omit<Route, "id" | "complete" | "look" | "focused"> & { look?: RouteLook };

/** Told of each change, after the navigator's history holds it. */
export interface NavigatorObserver {
  didPush?(route: Route, previous: Route | undefined, navigator: Navigator): void;
  didPop?(route: Route, previous: Route | undefined, navigator: Navigator): void;
  didReplace?(route: Route, previous: Route | undefined, navigator: Navigator): void;
  didRemove?(route: Route, navigator: Navigator): void;
}

/** Pages hide what lies below them; dialogs and sheets let it show through. */
export const isPage = ({ look }: Pick<Route, "look">) => look !== "dialog" && look !== "sheet" && look !== "plain";

export const CurrentRoute = createContext<Route | null>(null);

/** The route that this component stands on. */
export const useRoute = () => use(CurrentRoute);

/** Is asked before the reader's own going back from the route that this component stands on, ahead of older guards. */
export function usePopGuard(mayPop: () => boolean, isOn = true) {
  const route = useRoute();
  const ask = useEffectEvent(mayPop);
  useEffect(() => {
    if (!route || !isOn) return;
    const older = route.mayPop;
    route.mayPop = () => ask() && older?.() !== false;
    return () => {
      route.mayPop = older;
    };
  }, [route, isOn]);
}
