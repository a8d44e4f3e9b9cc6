import { Book } from "#components/book_item/book.ts";
import { BookList, redBean } from "#components/book_list/book_list.ts";
import { Comment } from "#components/comment/comment.ts";
import { answer, by, extras, flag, int, list, type ModelOf, model, one, text } from "#core/model/decode.ts";

const texts = list(text);

/** A book list as the service describes it to the reader who looks at it. */
export class BookListInfo extends model({
  id: text,
  bookListName: text,
  recommendation: text,
  collectCount: int,
  bookCount: int,
  commentCount: int,
  redBeanStr: redBean,
  maxBookCount: int,
  /** 1: it is banned. */
  blockFlag: int,
  createTime: text,
  ownerId: text,
  ownerName: text,
  ownerAvatar: text,
  pendantUrl: text,
  changeNameColor: int,
  expLevel: int,
  /** 1: the reader's own. */
  isOwner: int,
  /** 1: it holds `maxBookCount` books. */
  isFull: int,
  isCollect: flag,
  /** 1: it stands on a front page, and may not be changed meanwhile. */
  isRec: int,
  coverBookIdList: texts,
  /** What its owner is told below the last book. */
  clues: text,
}) {}

/** A list that the service recommends above the others. */
export class BookListRec extends model({
  id: text,
  bookListName: text,
  coverBookIdList: texts.required,
  bookColor: text,
}) {}

const pageOf = <M>(item: ModelOf<M>) => ({ isLast: int, items: list(item).or([]) });

export class BookListInfoModel extends answer(
  one(
    model({
      /** The ranking by red beans, as the square shows it. */
      blRedBeanRank: one(model({ title: text, coverBookIdList: texts })),
      bookListRec: extras(BookListRec).required,
      list: one(model(pageOf(BookList))).required,
    }),
  ).required,
) {}

export class BookListInfoDetailModel extends answer(
  one(model({ info: one(BookListInfo).required, list: one(model(pageOf(Book))).required })).required,
) {}

export class OtherBookList extends model({
  id: text,
  bookListName: text,
  bookCount: int,
  collectCount: int,
  recommendation: text,
  ownerName: text,
  coverBookIdList: texts.required,
}) {}

export class BookListOtherModel extends answer(
  one(model({ isLast: int, items: extras(OtherBookList).required })).required,
) {}

export class BookListCommentInfoModel extends answer(
  one(model({ total: int, isLast: flag, items: list(Comment).or([]) })).required,
) {}

export class RedBeanRankBookListInfoModel extends answer(one(model(pageOf(BookList))).required) {}

/** A count as readers see it, such as "1.2万". */
const amount = by((found) => {
  const { count, unit } = one(model({ count: text.or(""), unit: text.or("") })).required.read(found, {});
  return count + unit;
});

/** Where a list stands among those that got red beans, and what the reader has left. */
const standing = {
  account: int.or(0),
  /** 0: it has no place. */
  rank: int.or(0),
  /** How many beans it lacks for a place. */
  rankRedBeanCnt: int.or(0),
  redBean: amount,
};

export class BookListRedbeanInfoModel extends answer(
  one(
    model({
      ...standing,
      ownerId: text.or(""),
      /** Other than 0: `actionText` stands in the place of the balance, and leads to `actionUrl`. */
      status: int.or(-1),
      actionText: text.or(""),
      actionUrl: text.or(""),
    }),
  ).required,
) {}

export class BookListRedbeanUsedInfoModel extends answer(one(model(standing)).required) {}

export class BooklistAddModel extends answer(one(model({ id: text.required })).required) {}

/** A reader's own lists, or those that they have collected. */
export class BooklistListModel extends answer(
  one(
    model({
      ...pageOf(BookList),
      /** The most lists that the reader may make. */
      maxNum: int,
    }),
  ).required,
) {}

export class BooklistBookInfoModel extends answer(
  one(
    model({
      bookListName: text.or(""),
      /** What the owner says of the book. Empty: the list doesn't have it. */
      recommendation: text.or(""),
      bookInfo: one(
        model({
          /** 0: the book may not go into lists. */
          enableBookList: int,
          bookName: text.or(""),
          authorName: text.or(""),
        }),
      ).required,
    }),
  ).required,
) {}
