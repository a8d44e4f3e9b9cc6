import { makeObservable, observable, runInAction } from "mobx";
import { useState } from "react";

/**
 * Keeps an impatient second tap from a double submit: runs an action, and ignores all others until it has ended.
 * Whoever reads `isRunning` in an `observer` can show that its button is off meanwhile.
 */
export class OneAtATime {
  isRunning = false;

  constructor() {
    makeObservable(this, { isRunning: observable });
  }

  async run(action: () => Promise<unknown>) {
    if (this.isRunning) return;
    this.#turn(true);
    try {
      await action();
    } finally {
      this.#turn(false);
    }
  }

  #turn(isRunning: boolean) {
    runInAction(() => {
      this.isRunning = isRunning;
    });
  }
}

/** The `OneAtATime` of a component. */
export const useOneAtATime = () => useState(() => new OneAtATime())[0];
