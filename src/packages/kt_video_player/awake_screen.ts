import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

/** Keeps the phone's screen on. iPhones turn it off over a video that repeats or has no sound. */
export class AwakeScreen {
  #lock?: Promise<WakeLockSentinel | undefined>;

  /** Phones may want a tap shortly before, so this is to be called again with each video. */
  keep() {
    if (this.#lock) return;
    const lock = navigator.wakeLock?.request("screen").catch((error) => {
      if (this.#lock === lock) this.#lock = undefined;
      ZqLogger.debug(`the screen may turn off: ${error}`);
      return undefined;
    });
    this.#lock = lock;
  }

  release() {
    void this.#lock?.then((lock) => lock?.release());
    this.#lock = undefined;
  }
}
