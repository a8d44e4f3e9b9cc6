import { askedAt, nextMoment } from "#core/store/asked.ts";
import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";

interface Liked {
  isLiked: boolean;
  likeCount: number;
}

const countWith = (isLiked: boolean, others: number) => Math.max(0, others + (isLiked ? 1 : -1));

/** What readers like, by its id. */
export class LikedStore<Known extends Liked> extends BaseStore<Known> {
  /** What the reader has liked, or likes no longer, since the module started. */
  readonly #own = new Map<string, { isLiked: boolean; since: number }>();

  constructor() {
    super();
    forgetWithReader(() => {
      this.#own.clear();
      this.updateAll({ isLiked: false } as Partial<Known>);
    });
  }

  /** The service has taken the reader's like, or its end. */
  like(id = "", { isLiked, likeCount }: { isLiked: boolean; likeCount?: number }) {
    this.#own.set(id, { isLiked, since: nextMoment() });
    const known: Partial<Liked> = this.getItem(id) ?? {};
    if (known.isLiked === isLiked) return; // an answer has counted the like already
    const count = known.likeCount === undefined ? likeCount : countWith(isLiked, known.likeCount);
    this.update(id, { isLiked, likeCount: count } as Partial<Known>);
  }

  /**
   * What an answer says of it. The answer to a request from before the reader's own like doesn't know of that, which
   * then counts.
   */
  protected told(id = "", isLiked: boolean, likeCount?: number): Partial<Liked> {
    const own = this.#own.get(id);
    if (!own || own.isLiked === isLiked || askedAt() > own.since) return { isLiked, likeCount };
    return { isLiked: own.isLiked, likeCount: likeCount === undefined ? undefined : countWith(own.isLiked, likeCount) };
  }
}
