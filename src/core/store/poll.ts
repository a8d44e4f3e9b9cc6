import { reaction } from "mobx";
import { hibridge } from "#core/channels/channels.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";

/**
 * Asks the service again and again, while the app is in front: at once, for every reader who logs in or out, and whenever
 * the time has come. Chance spreads that time: phones that have asked in the same second, as after an outage or a push
 * message, don't go on to do so.
 */
export class Poll {
  #timer?: ReturnType<typeof setTimeout>;
  #next = 0;
  #isOn = false;

  /** The period is the shortest, in milliseconds, and longer than a request may take. */
  constructor(
    readonly load: () => Promise<unknown>,
    readonly period: number,
  ) {}

  /** Gives the function that ends it. */
  start() {
    this.#isOn = true;
    const ask = () => this.ask();
    const ends = [
      hibridge.addListener("login", ask),
      hibridge.addListener("logout", ask),
      reaction(
        () => lifecycle.get() === "resumed",
        () => this.#wait(),
      ),
    ];
    ask();
    return () => {
      this.#isOn = false;
      this.#wait();
      for (const end of ends) end();
    };
  }

  /** Does not wait for the time, if it has been started. */
  ask() {
    if (!this.#isOn) return;
    this.#next = Date.now() + this.period * (1 + Math.random() / 2);
    this.#wait();
    this.load().catch((error) => ZqLogger.debug(`asked again later: ${error}`));
  }

  #wait() {
    clearTimeout(this.#timer);
    if (this.#isOn && lifecycle.get() === "resumed")
      this.#timer = setTimeout(() => this.ask(), this.#next - Date.now());
  }
}
