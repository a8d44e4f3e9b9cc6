import { action, makeObservable, observable, observableRef } from "mobx";
import { paragraphcommentCntStore, paragraphKey } from "#components/comment/paragraph_counts.ts";
import type { User } from "#components/user_info/user.ts";
import { hibridge } from "#core/channels/channels.ts";
import { Latest } from "#core/store/latest.ts";
import { isLogin } from "#core/user/user.ts";
import { api } from "#pages/book_comment/services/api.ts";
import { MoodChoice, type Paragraph } from "./mood_choice.ts";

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
  /** Brings the newest comments into sight. */
  showNewest?: () => void;
  /** The counts as the app's reader shows them. */
  #shown?: number[];
  readonly #loads = new Latest();

  constructor(readonly place: ParagraphPlace) {
    this.key = paragraphKey(place);
    this.mood = new MoodChoice(place);
    makeObservable(this, { isLogin: observable, reader: observableRef });
  }

  get isHot() {
    return this.place.isHot === 1;
  }

  get counts() {
    const known = paragraphcommentCntStore.getItem(this.key);
    return COUNTS.map((name) => known?.[name] ?? 0);
  }

  /** Loads the counts, and who reads. */
  async load() {
    const { bookId } = this.place;
    await this.#loads.load(
      (signal) => Promise.all([api.getEmotionList(this.place, signal), isLogin({ needLogin: false })]),
      async ([{ data }, isLogin]) => {
        this.isLogin = isLogin;
        if (!this.mood.isUnsent) this.#takeCounts(data);
      },
    );
    if (this.isLogin)
      await this.#loads.load(
        (signal) => api.getUserInfo(bookId, signal),
        ({ data }) => (this.reader = data),
      );
  }

  /** Somebody else reads from now on. */
  forgetReader = action(() => {
    this.isLogin = false;
    this.reader = undefined;
    this.mood.learn();
    void this.load();
  });

  /** The reader has said something more, or taken it back. */
  countComment(by: 1 | -1) {
    const [count = 0] = this.counts;
    paragraphcommentCntStore.update(this.key, { commentCnt: Math.max(0, count + by) });
  }

  /** The sheet has gone. */
  async end() {
    const { bookId, chapterId } = this.place;
    void hibridge.invoke("/reader/pauseReadParagraph");
    this.#loads.cancel();
    try {
      await this.mood.send(); // the app asks for the counts anew
    } finally {
      if (this.#shown && String(this.#shown) !== String(this.counts))
        hibridge.sendEvent("reloadSummaries", { bookId, chapterId });
    }
  }

  #takeCounts({ emotionList, commentCnt }: Awaited<ReturnType<typeof api.getEmotionList>>["data"]) {
    const own = emotionList.findLast(({ isLike }) => isLike === 1)?.emotionId;
    const counts = [commentCnt, ...emotionList.map(({ emotionCnt }) => emotionCnt)];
    const known = Object.fromEntries(COUNTS.map((name, i) => [name, counts[i] ?? 0]));
    paragraphcommentCntStore.update(this.key, { ...known, selfLikeId: Number(own ?? -1) });
    this.mood.learn();
    this.#shown ??= this.counts;
  }
}
