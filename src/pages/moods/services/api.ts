import { get } from "#core/http/http.ts";
import { answer, int, list, model, one, text, wholeList } from "#core/model/decode.ts";

const some = text.or("");

/** Its place in the list says which mood is asked for: one that can't be read fails them all. */
class EmotionCount extends model({ emotionId: some, emotionCnt: some }) {}

/** What a reader has felt in one book. Counts come as they are shown. */
export class BookEmotions extends model({
  bookId: some,
  bookName: some,
  authorName: some,
  allEmotionCnt: some,
  emotionList: wholeList(EmotionCount).required,
  /** One of the paragraphs, with the mood that they chose there. */
  chapterId: some,
  chapterName: some,
  paragraphContent: some,
  emotionId: some,
}) {}

class MyEmotionModel extends answer(
  one(model({ total: int, isLast: int, items: list(BookEmotions).required })).required,
) {}

class BookEmotionInfoModel extends answer(
  one(
    model({
      bookName: text,
      authorName: text,
      allEmotionCnt: some,
      emotionList: wholeList(EmotionCount).required,
    }),
  ).required,
) {}

/** The moods of one chapter. */
export class ChapterEmotions extends model({
  chapterId: some,
  chapterName: some,
  paragraphList: list(model({ paragraphContent: some, emotionId: some })).required,
}) {}

class BookEmotionListModel extends answer(
  one(model({ isLast: int, items: list(ChapterEmotions).required })).required,
) {}

/** Whether the first or the last chapters come first. */
export type Order = 1 | 2;

export const api = {
  /** The reader's own moods, book by book. */
  getEmotionList: (pageIndex: number) =>
    get("/api/v1/emotion/getEmotionList", MyEmotionModel, { pageIndex, pageSize: 20 }),
  getBookEmotionCount: (bookId: string) => get("/api/v1/emotion/getBookEmotionCount", BookEmotionInfoModel, { bookId }),
  /** The reader's moods in one book, chapter by chapter. `emotionId` -1: of all kinds. */
  getBookEmotionList: (bookId: string, emotionId: number, order: Order, pageIndex: number) =>
    get("/api/v1/emotion/getBookEmotionList", BookEmotionListModel, {
      pageIndex,
      pageSize: 20,
      emotionId,
      order,
      bookId,
    }),
};
