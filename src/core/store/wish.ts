/**
 * A switch that shows the reader's wish at once. One request runs at a time; taps meanwhile count with the last one,
 * and after a failure the switch returns to what is known to hold.
 */
export class Wish {
  #known: boolean;
  #wanted: boolean;
  #isSending = false;
  readonly #show: (isOn: boolean) => void;

  constructor(isOn: boolean, show: (isOn: boolean) => void) {
    this.#known = isOn;
    this.#wanted = isOn;
    this.#show = show;
  }

  /** What somebody else has found out. */
  learn(isOn: boolean) {
    this.#known = isOn;
    this.#want(isOn);
  }

  /** Turns the switch, and has the change sent by `send`, whose failure takes it back. */
  async turn(send: (isOn: boolean) => Promise<unknown>) {
    this.#want(!this.#wanted);
    if (this.#isSending) return;
    this.#isSending = true;
    while (this.#wanted !== this.#known) {
      const sent = this.#wanted;
      try {
        await send(sent);
        this.#known = sent;
      } catch {
        this.#want(this.#known); // the sender has told the reader why
      }
    }
    this.#isSending = false;
  }

  #want(isOn: boolean) {
    this.#wanted = isOn;
    this.#show(isOn);
  }
}
