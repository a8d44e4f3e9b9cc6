import type { ReactNode } from "react";
import type { Navigator } from "./navigator.ts";
import { PageContext } from "./page_context.ts";

/** How a route comes and goes: a class of the navigator's style sheet. */
export type RouteLook = "push" | "up" | "fade" | "left" | "right" | "dialog" | "sheet" | "plain";

export interface NewRoute {
  name?: string;
  arguments?: unknown;
  content: ReactNode;
  look?: RouteLook;
  /** Where it was opened from. It goes with that one's container, also from the navigator above them all. */
  opener?: PageContext;
}

let count = 0;

/** A place in a navigator's history. */
export class Route {
  readonly id = ++count;
  readonly openedAt = performance.now();
  readonly name?: string;
  readonly arguments?: unknown;
  readonly content: ReactNode;
  readonly look: RouteLook;
  /** For all that stands on it. */
  readonly context: PageContext;
  /** Asked before the reader's own going back, not by `close`. */
  readonly guards = new Set<() => boolean>();
  readonly opener?: PageContext;
  /** What had the focus when the route was covered. */
  focused?: Element | null;
  /** The reader could see that, as they go by keys. */
  focusVisible?: boolean;
  /** Resolves when it has gone. */
  readonly gone: Promise<void>;
  /** Resolves the promise that `push` gave. */
  readonly complete: (result?: any) => void;

  constructor(navigator: Navigator, options: NewRoute, complete: (result?: any) => void) {
    this.name = options.name;
    this.arguments = options.arguments;
    this.content = options.content;
    this.look = options.look ?? "push";
    this.opener = options.opener;
    let tell: () => void;
    this.gone = new Promise((done) => (tell = done));
    this.complete = (result) => {
      complete(result);
      tell();
    };
    this.context = new PageContext(navigator, this);
  }
}

/** Told of each change, after the navigator's history holds it. */
export interface NavigatorObserver {
  didPush?(route: Route, previous: Route | undefined, navigator: Navigator): void;
  didPop?(route: Route, previous: Route | undefined, navigator: Navigator): void;
  didReplace?(route: Route, previous: Route | undefined, navigator: Navigator): void;
  didRemove?(route: Route, navigator: Navigator): void;
}

/** Pages hide what lies below them; dialogs and sheets let it show through. */
export const isPage = ({ look }: Pick<Route, "look">) => look !== "dialog" && look !== "sheet" && look !== "plain";

/** Whether the reader may go back from it: its guards say, the newest first, until one refuses. */
export const mayGoBack = ({ guards }: Route) => [...guards].reverse().every((mayPop) => mayPop());
