import { useState } from "react";

/** Runs an action, and ignores all others until it has ended: an impatient second tap sends nothing. */
export class OneAtATime {
  #isRunning = false;

  async run(action: () => Promise<unknown>) {
    if (this.#isRunning) return;
    this.#isRunning = true;
    try {
      await action();
    } finally {
      this.#isRunning = false;
    }
  }
}

/** The `OneAtATime` of a component. */
export const useOneAtATime = () => useState(() => new OneAtATime())[0];
