import { ensure, get } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import {
  BaseInfoModel,
  BookShortageListModel,
  CloudConfigModel,
  FloatActModel,
  PreloadStatusModel,
  ReadDurationBookshortageModel,
  ReadProgressInfoModel,
  SerialInfoModel,
} from "./models/answers.ts";
import { BookDetailInfoModel } from "./models/book_info.ts";
import { PreloadBookInfoModel, type SynchronizeInfoModel, SynchronizeResultModel } from "./models/synchronisation.ts";

/** Who asks for a book's information: the shelf, to add it, or the page of a book that was taken off sale. */
type Screen = 1 | 2;

/** The shelf's endpoints. `bookIds` are joined by commas. */
export const api = {
  bookshelfSync: (lastSyncTime: number, syncInfo: SynchronizeInfoModel, signal: AbortSignal) =>
    ensure("/api/v1/bookshelf/sync", SynchronizeResultModel, { lastSyncTime, syncInfo }, { signal }),
  readProgressBatchGet: (bookIds: string) => get("/api/v1/readProgress/batchGet", ReadProgressInfoModel, { bookIds }),
  memberSerialInfos: (bookIds: string) => get("/api/v3/book/memberSerialInfos", SerialInfoModel, { bookIds }),
  getAndroidConfig: () => get("/api/v1/client/getAndroidConfig", CloudConfigModel),
  getPreloadStatus: () => get("/api/v1/bookshelf/getPreloadStatus", PreloadStatusModel),
  setPreloadStatus: () => get("/api/v1/bookshelf/setPreloadStatus", BaseInfoModel),
  preloadBook: () => get("/api/v1/bookshelf/preloadBook", PreloadBookInfoModel),
  getAct: () => get("/api/v1/bookshelf/getAct", FloatActModel),
  bookShortageList: () => get("/api/v1/bookShortage/list", BookShortageListModel),
  readDurationBookShortage: () => get("/api/v1/readDuration/bookShortage", ReadDurationBookshortageModel),
  bookShelfBookInfo: (bookId: string, screen: Screen) =>
    get("/api/v3/book/info", BookDetailInfoModel, { bookId, screen }),
  postRecommendNeg: (bookId: string) =>
    ensure("/api/v1/bookCity/recommendNeg", ResponseDataBaseModel, { bookId, negType: 2, type: 1 }),
};
