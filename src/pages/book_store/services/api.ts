/*
 * Gathers the requests of the store's pages in one object. Each operation puts its arguments into
 * a query and passes it to `get` with a path and the model for the answer, so callers get decoded
 * data and needn't know the addresses. Nothing is kept between calls: caching, prefetching and
 * paging are left to the callers. Many sections come as a pair, one operation for the top of the
 * page and a `More` one for the list that goes on below.
 */
import { get } from "#core/http/http.ts";
import { LoveModel, LoveTagModel, PureLoveModel, PureLoveMoreModel } from "./models/love.ts";
import { RankBookListModel, RankRankListModel, RankTagListModel } from "./models/rank.ts";
import { StoreCategoryModel, StoreCategoryMoreModel } from "./models/store_category.ts";
import { StoreIndexModel } from "./models/store_index.ts";
import {
  MemberInfoModel,
  MembershipInfoModel,
  StoreMemberDailyNewestModel,
  StoreMemberModel,
  StoreMemberMoreModel,
} from "./models/store_member.ts";
import { TagDetailModel, TagsModel } from "./models/tags.ts";
import {
  ActRecommendModel,
  FinishedModel,
  FinishedMoreModel,
  FreeModel,
  MemberSerialModel,
  MemberSerialMoreModel,
  NewBookModel,
  NewBookMoreModel,
  PublicationModel,
  RecHistoryModel,
} from "./models/themed_list.ts";

/**
 * Names its fields, as six ids and periods in a row would be easy to mix up. A tag and a rank are
 * required, the rest narrows the list down.
 */
interface RankBookListQuery {
  /**
   * Sent as `operationTagType`; "-1" if left out.
   */
  bookType?: string;
  tagId: string;
  subTagId?: string;
  rankId: string;
  rankPeriod?: number;
  /** Year and month of a past issue: 202612. */
  monthId?: string;
  pageIndex: number;
}

/** The book store's operations. `pageIndex` counts from 1. */
export const api = {
  getStoreIndex: (scene: number) => get("/api/v2/bookCity/index", StoreIndexModel, { scene }),
  getStoreCategory: (type: string, scene: number) =>
    get("/api/v1/bookCity/getTabStaticInfo", StoreCategoryModel, { type, scene }),
  // Unlike `getStoreCategory` it takes no type: these books are the same request for each
  // category.
  getStoreCategoryMore: (pageIndex: number) =>
    get("/api/v1/bookCity/getNewBookReadInfo", StoreCategoryMoreModel, { pageIndex }),
  /** 1: the page has a copy of the last answer to show, so the service may send less. */
  getStoreMember: (alreadyCache: 0 | 1) => get("/api/v1/superMember/memberZone", StoreMemberModel, { alreadyCache }),
  getStoreMemberMore: (pageIndex: number) =>
    get("/api/v1/superMember/recentFinishedBooks", StoreMemberMoreModel, { pageIndex }),
  getStoreMemberDailyNewest: (pageIndex: number) =>
    get("/api/v1/superMember/dailyChoice", StoreMemberDailyNewestModel, { pageIndex }),
  // The signal goes into the options, not into the query, and lets a caller abort the request.
  getMembershipInfo: (signal?: AbortSignal) => get("/api/v1/superMember/entrance", MembershipInfoModel, {}, { signal }),
  getMemberInfo: (signal?: AbortSignal) =>
    get("/api/v1/superMember/judgeSuperMemberShow", MemberInfoModel, {}, { signal }),
  getLove: (type: string) => get("/api/v2/bookCity/yq/baseInfo", LoveModel, { type }),
  getConfigTabInfo: (type: number, name: string) =>
    get("/api/v1/bookCity/getConfigTabInfo", LoveTagModel, { type, name }),
  getPureLove: (type: string, scene: number) =>
    get("/api/v2/bookCity/pureLove/baseInfo", PureLoveModel, { type, scene }),
  // The page size is fixed here and in the other paged lists that send one, so callers only count
  // pages. It must stay the same from page to page, or books would be repeated or skipped.
  getPureLoveMore: (type: string, pageIndex: number) =>
    get("/api/v2/bookCity/pureLove/findBookInfo", PureLoveMoreModel, { type, pageIndex, pageSize: 10 }),
  // Both arguments are strings, so the compiler won't notice if they are swapped: the operation's
  // tag comes first, here and in `getFinishedMore`.
  getFinished: (operationTagType: string, type: string) =>
    get("/api/v2/bookCity/finishedStaticInfo", FinishedModel, { operationTagType, type }),
  getFinishedMore: (operationTagType: string, type: string, pageIndex: number) =>
    get("/api/v2/bookCity/finishedRankInfo", FinishedMoreModel, { operationTagType, type, pageIndex, pageSize: 10 }),
  getFree: (type: string) => get("/api/v2/bookCity/free", FreeModel, { type }),
  getNewBook: (type: string) => get("/api/v2/bookCity/newBookStaticInfo", NewBookModel, { type }),
  // `type` is the same as for `getNewBook`; `rankType` picks the list within it. Pages hold 20
  // books here, against 10 for finished ones.
  getNewBookMore: (type: string, rankType: string, pageIndex: number) =>
    get("/api/v2/bookCity/newBookRankInfo", NewBookMoreModel, { type, rankType, pageIndex, pageSize: 20 }),
  /** "-1" for the first page, "1" for later ones, "2" for books to swap in. */
  getPublication: (type: string) => get("/api/v2/bookCity/publication", PublicationModel, { type }),
  // Asks for the top of the page, so there is no page number; `getMemberSerialMore` goes on from
  // another address.
  getMemberSerial: () => get("/api/v1/bookCity/serialIndex", MemberSerialModel, { pageSize: 20 }),
  getMemberSerialMore: (pageIndex: number) =>
    get("/api/v1/bookCity/recentUpdateBooks", MemberSerialMoreModel, { pageIndex, pageSize: 20 }),
  getactHistoryList: (pageIndex: number) =>
    get("/api/v1/bookCity/actHistory", ActRecommendModel, { pageIndex, pageSize: 20 }),
  // Here the caller chooses the page size, and has to keep to it while paging through one history.
  getRecommendHistory: (recPageName: string, recName: string, pageIndex: number, pageSize: number) =>
    get("/api/v1/bookCity/recBooksHistory", RecHistoryModel, { recPageName, recName, pageIndex, pageSize }),
  // Takes no page number: it asks for the first 20 tabs and no more.
  getRankTabList: () => get("/api/v4/rank/getTagListConfig", RankTagListModel, { pageIndex: 1, pageSize: 20 }),
  // Every filter may be left out; a call without arguments asks for the ranks with no narrowing.
  getRankRankList: (operationTagType?: string, tagId?: string, subTagId?: string) =>
    get("/api/v3/rank/getRankListConfig", RankRankListModel, { operationTagType, tagId, subTagId }),
  // The default for `bookType` applies only to `undefined`: an empty string would be sent as it
  // is.
  getRankBookList: ({ bookType = "-1", tagId, subTagId, rankId, rankPeriod, monthId, pageIndex }: RankBookListQuery) =>
    get("/api/v3/rank/getAllRankList", RankBookListModel, {
      operationTagType: bookType,
      tagId,
      subTagId,
      rankId,
      rankPeriod,
      monthId,
      pageIndex,
      pageSize: 20,
    }),
  // Finds a rank by category and name instead of by tag and id, but decodes into the same model as
  // `getRankBookList`, so one view can show both.
  getRankBookListV1: (categoryId: string, rankName: string, pageIndex: number) =>
    get("/api/v1/rank/getAllRankList", RankBookListModel, { categoryId, rankName, pageIndex, pageSize: 20 }),
  getTags: (tagId: string) => get("/api/v1/tag/index", TagsModel, { tagId }),
  // The choices are spread last and become parameters under their own names: tag "5", page 1 and
  // `{ sort: "1" }` give `tagId=5`, `pageIndex=1`, `sort=1`. A choice named `tagId` or `pageIndex`
  // would replace the argument.
  getTagBooks: (tagId: string, pageIndex: number, choices: Partial<Record<string, string>>) =>
    get("/api/v2/tag/list", TagDetailModel, { tagId, pageIndex, ...choices }),
};
