import { answer, int, list, model, one, text } from "#core/model/decode.ts";

class LastReadingProcess extends model({
  chapterId: text,
  chapterName: text,
  chapterVipStatus: int,
  wordOffset: int,
  uploadTime: int,
  createTime: int,
}) {}

/** How many chapters a book has. */
export class ReadProgressInfoModelDataItem extends model({
  bookId: text,
  chapterNum: int,
  lastReadingProcess: one(LastReadingProcess).required,
}) {}

class ReadProgressInfoModelData extends model({ list: list(ReadProgressInfoModelDataItem).required }) {}
export class ReadProgressInfoModel extends answer(one(ReadProgressInfoModelData).required) {}

/** Until when members read a book for free. */
export class SerialInfoModelDataItem extends model({
  bookId: text,
  isMemberSerialBook: int,
  memberSerialExpiredTime: int,
  memberSerialExpiredTimeStr: text,
}) {}

class SerialInfoModelData extends model({ items: list(SerialInfoModelDataItem).required }) {}
export class SerialInfoModel extends answer(one(SerialInfoModelData).required) {}

class CloudConfigModelDataCloudSetting extends model({ bookshelfLimit: int }) {}
class CloudConfigModelData extends model({ cloudSetting: one(CloudConfigModelDataCloudSetting).required }) {}
export class CloudConfigModel extends answer(one(CloudConfigModelData).required) {}

class PreloadStatusModelData extends model({ preloadStatus: int }) {}
export class PreloadStatusModel extends answer(one(PreloadStatusModelData).required) {}

/** Whether something went well, without data. */
export class BaseInfoModel extends model({ code: int, msg: text }) {
  static of(code: number | undefined, msg: string | undefined) {
    return Object.assign(new BaseInfoModel(), { code, msg });
  }
}

/** The activity that floats over the shelf. */
class FloatActModelData extends model({ nightImgUrl: text, imgUrl: text, jumpUrl: text, adId: int }) {}
export class FloatActModel extends answer(one(FloatActModelData).required) {}

export class BookShortageListModelDataBookItem extends model({
  bookId: text,
  bookType: int,
  bookName: text,
  bookColor: text,
  authorName: text,
  desc: text,
  bookStatusStr: text,
  tags: list(text).required,
  lastVipChapterId: text,
  lastVipChapterName: text,
  lastVipChapterTime: int,
  lastChapterId: text,
  lastChapterName: text,
  lastChapterTime: int,
  wholeSale: int,
  recommendStr: text,
  intelliRecomInfoStr: text,
}) {}

class BookShortageListModelData extends model({ bookList: list(BookShortageListModelDataBookItem).required }) {}
export class BookShortageListModel extends answer(one(BookShortageListModelData).required) {}

/** How long the reader has read, and what that brings. */
export class ReadDurationBookshortageModelData extends model({
  totalMins: int,
  totalAmount: int,
  status: int,
  needTimeStr: text,
}) {}
export class ReadDurationBookshortageModel extends answer(one(ReadDurationBookshortageModelData).required) {}
