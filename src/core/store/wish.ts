import { forgetWithReader } from "#core/user/reader.ts";

/**
 * A switch with an optimistic update: it shows the reader's wish at once. One request runs at a time; taps meanwhile
 * count with the last one, and after a failure the switch returns to what is known to hold, as it does when another
 * reader comes.
 */
export class Wish {
  #known: boolean;
  /** What the last tap wants, until that holds or has failed. */
  #wanted?: boolean;
  #isSending = false;
  readonly #show: (isOn: boolean) => void;

  constructor(isOn: boolean, show: (isOn: boolean) => void) {
    this.#known = isOn;
    this.#show = show;
  }

  /** What somebody else has found out. It shows unless the reader wants something else just now. */
  learn(isOn: boolean) {
    this.#known = isOn;
    if (this.#wanted === undefined) this.#show(isOn);
  }

  /**
   * Has it stand as the tap wanted. `send` makes the change, and its failure takes it back. Nothing is sent where it stands
   * so already, as may have come out when the reader logged in after the tap.
   */
  async want(isOn: boolean, send: (isOn: boolean) => Promise<unknown>) {
    this.#wanted = isOn;
    this.#show(isOn);
    if (this.#isSending) return;
    this.#isSending = true;
    let hasLeft = false;
    const unfollow = forgetWithReader(() => {
      hasLeft = true;
      this.#end();
    });
    try {
      while (this.#wanted !== this.#known) {
        const sent = this.#wanted!;
        await send(sent);
        if (hasLeft) return;
        this.#known = sent;
      }
    } catch {
      // The sender has told the reader why.
    } finally {
      unfollow();
      if (!hasLeft) this.#end();
    }
  }

  /** The switch shows what is known to hold. */
  #end() {
    if (this.#wanted !== this.#known) this.#show(this.#known);
    this.#wanted = undefined;
    this.#isSending = false;
  }
}
