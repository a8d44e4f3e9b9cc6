import { get } from "#core/http/http.ts";
import { readEach } from "#core/model/decode.ts";
import {
  FilterCondition,
  SearchAssociationModel,
  SearchBooklistModel,
  SearchRecommendModel,
  SearchResultModel,
} from "./models.ts";
import { readCards } from "./result_cards.ts";
import { shelfInTime } from "./shelf_books.ts";

/** The chosen option of each condition, by the condition's key. One without is left as it is. */
export type Filters = Readonly<Record<string, number | undefined>>;

interface ResultQuery {
  keyword: string;
  /** 2: for a reader who picks a book; else 1. */
  origin: 1 | 2;
  /** The order: see `SortItem`. */
  type: number;
  pageIndex: number;
}

export const api = {
  getSearchRecommend: (signal?: AbortSignal) => get("/api/v1/search/getHot", SearchRecommendModel, {}, { signal }),
  getSearchAssociation: (keyword: string, signal?: AbortSignal) =>
    get("/api/v2/search/getAssociation", SearchAssociationModel, { origin: 1, keyword }, { signal }),
  getSearchBooklist: (keyword: string, signal?: AbortSignal) =>
    get("/api/v1/bookList/search", SearchBooklistModel, { keyword }, { signal }),

  /** One page of results. A card or a condition that can't be read costs only itself. */
  async requestSearchResult(query: ResultQuery, filters: Filters, signal?: AbortSignal) {
    const sent = { ...query, pageSize: 20, ...filters };
    const request = get("/api/v3/search/getResult", SearchResultModel, sent, { signal });
    const [{ data }] = await Promise.all([request, shelfInTime()]); // the rows report which books are the reader's own
    const conditions = readEach(data.conditions, (condition) => FilterCondition.fromJson(condition));
    return { isLast: data.isLast, items: readCards(data.cards), conditions };
  },
};
