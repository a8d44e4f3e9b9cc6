import { computed, makeObservable, observable, runInAction } from "mobx";

/** So long one percent takes where no other time is given, in milliseconds. */
const PACE = 30;

/** A share in percent that moves by itself, as nobody tells how far a download is. */
export class Progress {
  percent = 0;
  #stop = () => {};

  constructor() {
    makeObservable(this, { percent: observable, isRunning: computed });
  }

  get isRunning() {
    return this.percent > 0;
  }

  /** Resolves when it is there, or has been stopped on the way. */
  moveTo(goal: number, time = (goal - this.percent) * PACE) {
    this.#stop();
    const from = this.percent;
    const start = Date.now();
    return new Promise<void>((arrive) => {
      const timer = setInterval(() => {
        const share = Math.min(1, (Date.now() - start) / time);
        this.#put(Math.floor(from + (goal - from) * share));
        if (share === 1) this.#stop();
      }, PACE);
      this.#stop = () => {
        clearInterval(timer);
        arrive();
      };
    });
  }

  end() {
    this.#stop();
    this.#put(0);
  }

  #put(percent: number) {
    runInAction(() => {
      this.percent = percent;
    });
  }
}
