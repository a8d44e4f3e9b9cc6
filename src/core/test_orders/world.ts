import { runInAction } from "mobx";
import { type LifecycleState, lifecycle } from "#toolkit/lifecycle.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { Books } from "./books.ts";
import type { Dice } from "./dice.ts";

/** The readers who share the phone, by the ids that the app gives them. */
export const READERS = ["7", "8"] as const;
/** The id while nobody is logged in. */
export const GUEST = "0";

/** A question to the service or the app. */
export interface Asked {
  /** Whose cookies came with it, or whom the app knows. */
  reader: string;
  /** The request's body, or the texts of its query. */
  data: any;
  /** Of a request to the service. */
  method?: string;
  query?: Record<string, string>;
}

/** It was understood, and not done; or what else the app's `code` means. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code?: string,
  ) {
    super(message);
  }
}

/** How it ends for what is asked. Most goes well. */
const FATES = [...Array<"well">(8).fill("well"), "late", "refused", "lost", "unheard"] as const;
/** How long a message or the work for an answer takes at most, in milliseconds. */
const PACES = [1, 5, 200, 1500] as const;

/** What surrounds the module in one order: nothing of it can be relied on, unless it `isCalm`. */
export class World {
  reader: string = GUEST;
  /** Who shares the phone. */
  readers: readonly string[] = READERS;
  /** The page on which the reader taps. It may have closed by the time something is answered. */
  page!: PageContext;
  /** Opens the page anew, where a real one is drawn. */
  open?: () => PageContext;
  /** Answers what the service is asked, where no answer of its own is given. */
  service?: (path: string, asked: Asked) => unknown;
  /** When the phone's storage opens. */
  storageOpens = 0;
  /** Native screens over the page: nobody taps it. */
  covers = 0;
  readonly books = new Books();
  /** What has happened, for whoever looks into a failure. */
  readonly story: string[] = [];
  readonly pace: number;
  /** How much of what can go wrong does: 1 is all. */
  trouble = 1;
  /** The last tap is done: from now on all goes well. */
  isOver = false;
  /** What neither the app nor the service is to blame for. */
  readonly faults: unknown[] = [];
  readonly #answers = new Map<string, (asked: Asked) => unknown>();
  readonly #start = Date.now();
  #appScreens = 0;

  constructor(
    readonly dice: Dice,
    /** Everything works and everybody stays, though it may take its time. */
    readonly isCalm: boolean,
  ) {
    this.pace = dice.one(PACES);
  }

  /** Answers a path of the service, or a path or method of the app. What this throws refuses it. */
  answer(what: string, act: (asked: Asked) => unknown) {
    this.#answers.set(what, act);
  }

  tell(event: string) {
    this.story.push(`${((Date.now() - this.#start) / 1000).toFixed(2)} s: ${event}`);
  }

  /** Some of this time, in milliseconds. */
  wait(most = this.pace) {
    return new Promise((done) => setTimeout(done, this.dice.below(most)));
  }

  async cover<T>(screen: () => Promise<T>) {
    this.covers++;
    try {
      return await screen();
    } finally {
      this.covers--;
    }
  }

  /** As `cover`, with a screen for which the module rests, such as the app's cashier. */
  showAppScreen<T>(screen: () => Promise<T>) {
    const set = (state: LifecycleState) => runInAction(() => lifecycle.set(state));
    return this.cover(async () => {
      set("paused");
      this.#appScreens++;
      try {
        return await screen();
      } finally {
        if (!--this.#appScreens) set("resumed");
      }
    });
  }

  /** The app's cashier. Some are sheets of the phone's own, of which the app tells the module nothing. */
  showCashier<T>(screen: () => Promise<T>) {
    return this.dice.below(2) ? this.showAppScreen(screen) : this.cover(screen);
  }

  knows(what: string) {
    return this.#answers.has(what);
  }

  /** Does what is asked, as things go just now. Fails with a `Refusal`, or with anything else when no word comes back. */
  async meet(what: string, asked: Asked) {
    const act = this.#answers.get(what) ?? (asked.method ? this.service?.bind(undefined, what) : undefined);
    if (!act) this.faults.push(new Error(`The order has no answer for ${what}.`));
    const isSpared = this.isCalm || this.isOver || (this.trouble < 1 && this.dice.roll() >= this.trouble);
    const fate = isSpared ? "well" : this.dice.one(FATES);
    this.tell(`${what} ${JSON.stringify(asked.data)} of ${asked.reader} goes ${fate}`);
    await this.wait();
    if (fate === "lost") throw new Error("Nobody has heard it.");
    if (fate === "refused") throw new Refusal("系统繁忙");
    let answer: unknown;
    try {
      answer = await act?.(asked);
    } catch (error) {
      throw error instanceof Refusal ? error : new Refusal(String(error));
    }
    await this.wait(fate === "late" ? this.dice.one([20_000, 145_000]) : this.pace);
    if (fate === "unheard") throw new Error("Nobody has heard the answer.");
    return answer;
  }
}
