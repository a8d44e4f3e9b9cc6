import { reaction } from "mobx";
import { type LifecycleState, lifecycle } from "#toolkit/lifecycle.ts";

export interface SightOptions {
  /** The share of the view that must show before it counts as visible. */
  visibleFraction?: number;
  /** The share down to which it stays so. */
  invisibleFraction?: number;
  onVisible?(): void;
  onInvisible?(): void;
  /** Follows `onVisible` each time the view is seen again. */
  onRevisible?(): void;
}

const defaultVisibleFraction = 0.5;
const defaultInvisibleFraction = 0.1;

/** Whether the reader sees a view: two thresholds, so that it does not flicker between them, and the app's life cycle. */
export class Sight {
  readonly #options: () => SightOptions;
  #isVisible = false;
  #wasInvisible = false;
  #lifecycle: LifecycleState = "resumed";

  /** The options are asked for whenever they are needed, so they may change. */
  constructor(options: () => SightOptions) {
    this.#options = options;
  }

  /** Takes the share of the view that shows, and the share of the screen that it fills: a view taller than the screen counts by that. */
  measure(fraction: number, screenShare: number) {
    const { visibleFraction = defaultVisibleFraction, invisibleFraction = defaultInvisibleFraction } = this.#options();
    const share = Math.max(fraction, screenShare);
    if (this.#isVisible ? share > invisibleFraction : share < visibleFraction) return;
    this.#isVisible = !this.#isVisible;
    if (this.#lifecycle === "resumed") this.#tell(this.#isVisible);
  }

  follow(state: LifecycleState) {
    const wasResumed = this.#lifecycle === "resumed";
    const isResumed = state === "resumed";
    this.#lifecycle = state;
    if (this.#isVisible && isResumed !== wasResumed) this.#tell(isResumed);
  }

  #tell(isSeen: boolean) {
    const { onVisible, onInvisible, onRevisible } = this.#options();
    const isAgain = isSeen && this.#wasInvisible;
    this.#wasInvisible = !isSeen;
    if (!isSeen) return onInvisible?.();
    onVisible?.();
    if (isAgain) onRevisible?.();
  }
}

const sights = new Set<Sight>();
reaction(
  () => lifecycle.get(),
  (state) => {
    for (const sight of [...sights]) sight.follow(state);
  },
);

/** Keeps a sight informed of the app's life cycle, until the given function is called. */
export function followLifecycle(sight: Sight) {
  sights.add(sight);
  return () => sights.delete(sight);
}
