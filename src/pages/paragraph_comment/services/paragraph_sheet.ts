import { action, makeObservable, observable, observableRef } from "mobx";
import {
  allCounted,
  countPublished,
  paragraphcommentCntStore,
  paragraphKey,
} from "#components/comment/paragraph_counts.ts";
import type { User } from "#components/user_info/user.ts";
import { hibridge } from "#core/channels/channels.ts";
import { Latest } from "#core/store/latest.ts";
import { isLogin } from "#core/user/user.ts";
import { api } from "#pages/book_comment/services/api.ts";
import { type MoodChoice, moodAt, type Paragraph } from "./mood_choice.ts";

export interface ParagraphPlace extends Paragraph {
  /** "1": readers pay for the chapter. */
  isVipChapter: string;
  /** 1: no paragraph of the chapter has more to say about it. */
  isHot: number;
}

const COUNTS = [
  "commentCnt",
  "emotion1Cnt",
  "emotion2Cnt",
  "emotion3Cnt",
  "emotion4Cnt",
  "emotion5Cnt",
  "emotion6Cnt",
] as const;

/** What the parts of one paragraph's sheet share. */
export class ParagraphSheet {
  readonly key: string;
  readonly mood: MoodChoice;
  isLogin = false;
  /** Who reads. */
  reader?: User;
  /** They have said something here. */
  hasWritten = false;
  /** Shows it. */
  showNewest?: () => void;
  /** The counts as the app's reader shows them. */
  #shown?: (number | undefined)[];
  #loading?: Promise<unknown>;
  readonly #countLoads = new Latest();
  readonly #readerLoads = new Latest();
  #isOver = false;

  constructor(readonly place: ParagraphPlace) {
    this.key = paragraphKey(place);
    this.mood = moodAt(place);
    makeObservable(this, { isLogin: observable, reader: observableRef, meet: action });
  }

  get isHot() {
    return this.place.isHot === 1;
  }

  /** How many comments there are, and how many of each mood. Nothing for what is not known. */
  get counts() {
    const known = paragraphcommentCntStore.getItem(this.key);
    return COUNTS.map((name) => known?.[name]);
  }

  /** Loads the counts and who reads, once for each reader, and again after a failure. Nobody has to wait for them. */
  load() {
    const loading = (this.#loading ??= Promise.all([this.#loadCounts(), this.#loadReader()]));
    return loading.catch((error) => {
      if (this.#loading === loading) this.#loading = undefined;
      throw error;
    });
  }

  #loadCounts() {
    return this.#countLoads.load(
      (signal) => api.getEmotionList(this.place, signal),
      ({ data }) => this.#takeCounts(data),
    );
  }

  /** Counts what the reader writes here, once it is published. */
  async countWritten(published: Promise<boolean>) {
    countPublished(this.place, published);
    if (!(await published) || this.#shown || this.#isOver) return;
    this.#shown = []; // neither the counts that are on their way know of it nor the app's reader
    await this.#loadCounts();
  }

  async #loadReader() {
    await this.#readerLoads.load(
      () => isLogin({ needLogin: false }),
      (isLogin) => isLogin && this.meet(),
    );
    if (!this.isLogin) return;
    await this.#readerLoads.load(
      (signal) => api.getUserInfo(this.place.bookId, signal),
      ({ data }) => {
        this.reader = data;
      },
    );
  }

  /** The reader is logged in. */
  meet() {
    this.isLogin = true;
  }

  /** Somebody else reads from now on. */
  forgetReader = action(() => {
    this.isLogin = false;
    this.reader = undefined;
    this.mood.forget();
    this.#loading = undefined;
    void this.load();
  });

  /** The reader sees comments: the app counts that as reading. */
  startReading() {
    const { bookId, chapterId, isVipChapter } = this.place;
    if (!this.#isOver) void hibridge.invoke("/reader/startReadParagraph", { bookId, chapterId, isVipChapter });
  }

  /** The sheet has gone. */
  async end() {
    const { bookId, chapterId } = this.place;
    this.#isOver = true;
    void hibridge.invoke("/reader/pauseReadParagraph");
    this.#countLoads.cancel();
    this.#readerLoads.cancel();
    await Promise.allSettled([this.mood.send(), allCounted()]); // the app asks for the counts anew
    if (String(this.#shown) !== String(this.counts)) hibridge.sendEvent("reloadSummaries", { bookId, chapterId });
  }

  #takeCounts({ emotionList, commentCnt }: Awaited<ReturnType<typeof api.getEmotionList>>["data"]) {
    const own = emotionList.findLast(({ isLike }) => isLike === 1)?.emotionId;
    const counts = [commentCnt, ...emotionList.map(({ emotionCnt }) => emotionCnt)];
    const known = Object.fromEntries(COUNTS.map((name, i) => [name, counts[i] ?? 0]));
    const { chosen, isNew, isUnsent } = this.mood;
    paragraphcommentCntStore.update(this.key, { ...known, selfLikeId: Number(own ?? -1) });
    this.mood.learn();
    this.#shown ??= this.counts;
    if (isNew) this.mood.choose(chosen); // while the counts were on their way
    if (!isUnsent) this.mood.learn(); // sent since they were asked for
  }
}
