import { observable } from "mobx";

export type LifecycleState = "resumed" | "inactive" | "paused" | "detached";

/** The app's life cycle as the host tells it. */
export const lifecycle = observable.box<LifecycleState>("resumed");
