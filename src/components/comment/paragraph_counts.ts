import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";

interface ParagraphCounts {
  commentCnt: number;
  emotion1Cnt: number;
  emotion2Cnt: number;
  emotion3Cnt: number;
  emotion4Cnt: number;
  emotion5Cnt: number;
  emotion6Cnt: number;
  /** The reader's own mood, 1 to 6. -1: none was chosen, 0: it was taken back. */
  selfLikeId: number;
}

/** How many have said or felt something at a paragraph, by `paragraphKey`. */
export const paragraphcommentCntStore = new BaseStore<ParagraphCounts>();
forgetWithReader(() => paragraphcommentCntStore.clear());

interface Paragraph {
  bookId?: string;
  chapterId?: string;
  paragraphId?: string;
}

/** What readers have written there and the service has still to take. */
const onTheWay = new Set<Promise<void>>();

/** Counts one more comment at a paragraph once it is published. */
export function countPublished(paragraph: Paragraph, published: Promise<boolean>) {
  const counted = published.then((isPublished) => {
    if (isPublished) paragraphcommentCntStore.count(paragraphKey(paragraph), "commentCnt");
    onTheWay.delete(counted);
  });
  onTheWay.add(counted);
}

/** Resolves once everything that has been written counts, or has been refused. */
export const allCounted = () => Promise.allSettled(onTheWay);

export const paragraphKey = ({ bookId, chapterId, paragraphId }: Paragraph) => `${bookId}${chapterId}${paragraphId}`;
