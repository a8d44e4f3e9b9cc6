/** While a finger stays, one bean follows the other; after a while they come faster. All in milliseconds. */
const [SLOW, FAST, LONG] = [300, 100, 3000];

/** One hold at a time. It ends by itself when there is nothing left to give. */
export class Hold {
  /** Counts the presses: what is found out for one that has ended starts nothing. */
  #press = 0;
  #timer?: ReturnType<typeof setTimeout>;

  /** `ask` finds out whether the reader may give at all, `give` gives one and says whether there was one. */
  async start(ask: () => Promise<boolean>, give: () => boolean) {
    this.end();
    const press = this.#press;
    if (!(await ask()) || press !== this.#press) return;
    const start = Date.now();
    const next = () => {
      const pace = Date.now() - start < LONG ? SLOW : FAST;
      this.#timer = setTimeout(() => give() && next(), pace);
    };
    next();
  }

  end() {
    this.#press++;
    clearTimeout(this.#timer);
  }
}
