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

export const paragraphKey = ({ bookId, chapterId, paragraphId }: Paragraph) => `${bookId}${chapterId}${paragraphId}`;
