import { Book } from "#components/book_item/book.ts";
import { answer, by, extras, int, list, model, one, readEach, text } from "#core/model/decode.ts";

/** What can't be read of them costs nothing else: the coupon, or the other row of books. */
const books = by((found) => readEach(Array.isArray(found) ? found : [], (book) => Book.decode(book)));

/** Books that speak for the membership when somebody has none, or is about to lose it. */
export class PopBookInfo extends model({
  fullBookPrice: text,
  /** Whether the service wants them shown: 1, and for the shelf any number but 0. */
  isShowPopWindow: int,
  bookList: books,
  /** A caption and an amount, parted by "|". */
  saveMoneyAmountStr: text.or(""),
  memberCouponImgUrl: text,
  /** Until then the reader is not reminded again. */
  memberExpireTime: int.or(0),
}) {}
export class PopBookInfoModel extends answer(one(PopBookInfo).required) {}

export class BookInfoModel extends answer(one(model({ finishFreeBooks: books, selectedBooks: books })).required) {}

export class RecordInfoModel extends answer(
  one(
    model({
      isLast: int,
      items: list(model({ time: text, money: text.or(""), desc: text })).required,
    }),
  ).required,
) {}

export class AmountInfoModel extends answer(
  one(
    model({
      total: text,
      items: extras(model({ desc: text, amount: text.or("-") })).required,
    }),
  ).required,
) {}
