import { action, makeObservable, observable } from "mobx";
import { createContext, use } from "react";

/** Which two tabs a movement is between, and how far it has come from the one to the other. */
interface Travel {
  from: number;
  to: number;
  fraction: number;
}

/** Which of several pages side by side is selected, and how far they have moved. */
export class TabController {
  length: number;
  /** The selected tab: after a tap at once, after a swipe once it has settled. */
  index: number;
  /** The tab at which the pages stood still last. */
  settledIndex: number;
  /** Whether the pages are on their way to a tab that was tapped or asked for. */
  isChanging = false;
  /** The tabs whose pages have been in sight. */
  readonly shown = observable.set<number>();
  /** Where the pages stand: 1.5 is halfway between the second and the third. It changes in every frame of a movement. */
  position: number;
  /** Moves the pages; set by what draws them. */
  slideTo?: (index: number, isAnimated: boolean) => void;
  #previous: number;
  #followers = new Set<() => void>();

  constructor(length: number, initialIndex = 0) {
    this.length = length;
    this.index = Math.max(0, Math.min(initialIndex, length - 1));
    this.settledIndex = this.index;
    this.position = this.index;
    this.#previous = this.index;
    this.shown.add(this.index);
    makeObservable(this, {
      length: observable,
      index: observable,
      settledIndex: observable,
      isChanging: observable,
      setLength: action,
      animateTo: action,
      moveTo: action,
      settleAt: action,
      forget: action,
    });
  }

  get travel(): Travel {
    const { index } = this;
    const position = Math.max(0, this.position); // on iPhones the first page can be pulled further, and springs back
    if (this.isChanging) {
      return { from: this.#previous, to: index, fraction: Math.max(0, 1 - Math.abs(position - index)) };
    }
    const from = Math.floor(position);
    return { from, to: Math.min(from + 1, this.length - 1), fraction: position - from };
  }

  /** One for the same tabs where they stand now, among others. */
  moved(length: number, placeOf: (index: number) => number) {
    const moved = new TabController(length, placeOf(this.index));
    moved.settledIndex = placeOf(this.settledIndex);
    moved.position = moved.settledIndex;
    moved.#previous = moved.settledIndex;
    moved.isChanging = this.isChanging;
    for (const index of this.shown) moved.shown.add(placeOf(index));
    return moved;
  }

  /** The selected tab stays, unless there are fewer now. */
  setLength(length: number) {
    this.length = length;
    const last = Math.max(0, length - 1);
    if (this.index > last) this.animateTo(last, false);
  }

  animateTo(index: number, isAnimated = true) {
    if (index === this.index || index < 0 || index >= Math.max(1, this.length)) return;
    this.#previous = this.index;
    this.index = index;
    this.isChanging = true;
    this.shown.add(index);
    if (this.slideTo) this.slideTo(index, isAnimated);
    else this.settleAt(index);
  }

  /** Drops the page of a tab. It begins anew once it comes into sight. */
  forget(index: number) {
    this.shown.delete(index);
  }

  /** Calls at every step of a movement; gives the function that ends it. */
  follow(follower: () => void) {
    this.#followers.add(follower);
    return () => {
      this.#followers.delete(follower);
    };
  }

  moveTo(position: number) {
    this.position = position;
    if (!this.isChanging) {
      this.shown.add(Math.floor(position));
      this.shown.add(Math.ceil(position));
    }
    for (const follower of this.#followers) follower();
  }

  settleAt(index: number) {
    this.index = index;
    this.settledIndex = index;
    this.isChanging = false;
    this.moveTo(index);
  }
}

export const CurrentTabs = createContext<TabController | null>(null);

/** The controller of the nearest tabs above. */
export const useTabController = () => use(CurrentTabs);
