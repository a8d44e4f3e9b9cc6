import { answer, int, list, model, one, text } from "#core/model/decode.ts";

/** A book whose first chapters can be read here. */
export class QuickReadBook extends model({
  authorId: text,
  authorName: text.or(""),
  bookId: text.or(""),
  bookName: text.or(""),
  tags: list(text).or([]),
  rankName: text.or(""),
  rankNum: int.or(0),
  /** What it is advertised with. */
  channelCopywriting: text.or(""),
  /** The trace of the recommendation. */
  intelliRecomInfoStr: text.or(""),
}) {}

class NewWelfareListInfo extends model({ items: list(QuickReadBook).or([]) }) {}
class BooksModelData extends model({ newWelfareListInfo: one(NewWelfareListInfo) }) {}
export class BooksModel extends answer(one(BooksModelData)) {}

class BookInfo extends model({
  bookId: text,
  bookName: text,
  description: text.or(""),
  totalChapterCount: int.or(0),
}) {}

class ChapterInfo extends model({
  chapterName: text.or(""),
  chapterContent: text.or(""),
  /** The chapter that follows. */
  secondChapterId: text,
}) {}

export class FirstChapterModelData extends model({
  bookInfo: one(BookInfo).required,
  /** The first chapter. */
  chapterInfo: one(ChapterInfo).required,
  /** The first chapter again, and those after it. */
  chapterList: list(ChapterInfo).or([]),
}) {}

export class FirstChapterModel extends answer(one(FirstChapterModelData).required) {}
