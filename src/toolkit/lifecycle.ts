import { observable, runInAction } from "mobx";

export type LifecycleState = "resumed" | "inactive" | "paused" | "detached";

/** The app's life cycle, as the host and the browser tell it: the last word counts. */
export const lifecycle = observable.box<LifecycleState>("resumed");

let hostState: LifecycleState = "resumed";

/** Its word still holds when the reader comes back to the app: a screen of the app's own may lie over the module. */
export function followHost(state: LifecycleState) {
  hostState = state;
  runInAction(() => lifecycle.set(state));
}

// Not `blur`: the page also loses the focus to a foreign page that it frames.
globalThis.document?.addEventListener("visibilitychange", () =>
  runInAction(() => lifecycle.set(document.hidden ? "paused" : hostState)),
);
