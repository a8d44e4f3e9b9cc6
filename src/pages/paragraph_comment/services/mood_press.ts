import type { MoodId } from "#components/mood/moods.ts";
import type { MoodChoice } from "./mood_choice.ts";
import type { Point, Shower } from "./shower.ts";

/** From here on a press is a long one. */
const LONG = 300;
/** A press on the chosen mood so soon after the one before is for fun. */
const AGAIN = 700;
const FIRST_SURPRISE = 2000;
const SECOND_SURPRISE = 4000;

interface Effects {
  /** Says that one more has chosen it. */
  onChosen: (mood: MoodId) => void;
  /** Lets pictures of the mood fly. */
  rain: (shower: Shower, mood: MoodId, from: Point) => void;
}

/** What fingers do on the moods: a tap chooses one or takes it back, and whoever keeps pressing gets to see something. */
export class MoodPress {
  readonly #choice: MoodChoice;
  readonly #effects: Effects;
  #lastStart = Number.NEGATIVE_INFINITY;
  #isAgain = false;
  #isLong = false;
  #timers: ReturnType<typeof setTimeout>[] = [];
  #raining?: ReturnType<typeof setInterval>;

  constructor(choice: MoodChoice, effects: Effects) {
    this.#choice = choice;
    this.#effects = effects;
  }

  start(mood: MoodId, from: Point) {
    this.cancel();
    const now = performance.now();
    this.#isAgain = mood === this.#choice.chosen && now - this.#lastStart < AGAIN;
    this.#isLong = false;
    this.#lastStart = now;

    const rainEvery = (time: number, shower: Shower) => {
      clearInterval(this.#raining);
      this.#raining = setInterval(() => this.#effects.rain(shower, mood, from), time);
    };
    const chooseIt = () => {
      this.#isLong = true;
      if (mood !== this.#choice.chosen) this.#choose(mood);
      rainEvery(300, "longPress");
    };
    this.#timers = [
      setTimeout(chooseIt, LONG),
      setTimeout(rainEvery, FIRST_SURPRISE, 300, "firstSurprise"),
      setTimeout(rainEvery, SECOND_SURPRISE, 500, "secondSurprise"),
    ];
  }

  end(mood: MoodId, at: Point) {
    this.cancel();
    if (this.#isAgain) this.#effects.rain("firstSurprise", mood, at);
    else if (!this.#isLong) this.tap(mood, at);
  }

  /** Chooses a mood or takes it back, without a finger too. */
  tap(mood: MoodId, at: Point) {
    if (mood === this.#choice.chosen) return this.#choice.toggle(mood);
    this.#choose(mood);
    this.#effects.rain("tap", mood, at);
  }

  /** The finger is not on the mood any more, or the system has taken it. */
  cancel() {
    for (const timer of this.#timers) clearTimeout(timer);
    clearInterval(this.#raining);
  }

  #choose(mood: MoodId) {
    this.#choice.toggle(mood);
    this.#effects.onChosen(mood);
  }
}
