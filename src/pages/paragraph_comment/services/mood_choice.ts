import { action, makeObservable, observable } from "mobx";
import { paragraphcommentCntStore, paragraphKey } from "#components/comment/paragraph_counts.ts";
import { isMood, type MoodId } from "#components/mood/moods.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { forgetWithReader, hasLeft, presentReader } from "#core/user/reader.ts";
import { api } from "#pages/book_comment/services/api.ts";

export interface Paragraph {
  bookId: string;
  chapterId: string;
  paragraphId: string;
  /** What it says. */
  paragraphContent: string;
}

/**
 * The mood that the reader leaves at a paragraph, one of six or none. A choice and its counts show at once wherever the
 * paragraph's are shown; the service hears of it when the reader is done choosing.
 */
export class MoodChoice {
  /** The reader has chosen here, and so just now. */
  isNew = false;
  readonly #paragraph: Paragraph;
  readonly #key: string;
  /** As the service knows it. */
  #known: MoodId | 0;
  #sending: Promise<unknown> = Promise.resolve();
  #hasSent = false;

  constructor(paragraph: Paragraph) {
    this.#paragraph = paragraph;
    this.#key = paragraphKey(paragraph);
    this.#known = this.chosen;
    makeObservable(this, { isNew: observable, choose: action, forget: action });
  }

  /** 0: none. */
  get chosen() {
    const id = paragraphcommentCntStore.getItem(this.#key)?.selfLikeId;
    return isMood(id) ? id : 0;
  }

  /** How many have chosen a mood; nothing while that is not known. */
  countOf(mood: MoodId) {
    return paragraphcommentCntStore.getItem(this.#key)?.[`emotion${mood}Cnt`];
  }

  /** The service does not know of it yet. */
  get isUnsent() {
    return this.chosen !== this.#known;
  }

  /** The service has just told what it knows, and all views know it as well. */
  learn() {
    this.#known = this.chosen;
  }

  /** Somebody else reads, of whom nothing is known yet. */
  forget() {
    this.learn();
    this.isNew = false;
    this.#hasSent = false;
  }

  /** Chooses it, or takes it back. */
  toggle(mood: MoodId) {
    this.choose(mood === this.chosen ? 0 : mood);
  }

  /** 0: none. */
  choose(to: MoodId | 0) {
    const from = this.chosen;
    if (to) paragraphcommentCntStore.count(this.#key, `emotion${to}Cnt`);
    if (from) paragraphcommentCntStore.count(this.#key, `emotion${from}Cnt`, -1);
    paragraphcommentCntStore.update(this.#key, { selfLikeId: to });
    this.isNew = true;
  }

  /** Tells the service if there is something to tell, one request after the other. A refusal takes the choice back. */
  send() {
    const mood = this.chosen;
    const sender = presentReader();
    const sent = this.#sending.then(() => this.#send(mood, sender));
    this.#sending = sent.catch(() => undefined); // whoever has called hears of it
    return sent;
  }

  async #send(mood: MoodId | 0, sender: number) {
    const known = this.#known;
    if (mood === known || hasLeft(sender)) return;
    try {
      await api.likeEmotion(this.#paragraph, mood || known, this.#paragraph.paragraphContent, mood ? 1 : 0);
      this.#known = mood;
      this.#hasSent = true;
    } catch (error) {
      if (hasLeft(sender)) return; // what is chosen now is the next reader's
      if (this.chosen === mood) this.#takeBack(known);
      defaultOnError(error);
    }
  }

  #takeBack = action((known: MoodId | 0) => {
    this.choose(known);
    this.isNew = this.#hasSent;
  });
}

/** The last at each paragraph, by `paragraphKey`. */
const choices = new Map<string, MoodChoice>();
forgetWithReader(() => choices.clear());

/** For a sheet that opens: it goes on with a choice that an earlier one has left on its way to the service. */
export function moodAt(paragraph: Paragraph) {
  const key = paragraphKey(paragraph);
  const last = choices.get(key);
  const choice = last?.isUnsent ? last : new MoodChoice(paragraph);
  choices.set(key, choice);
  return choice;
}
