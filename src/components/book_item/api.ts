import { ensure, get, publish } from "#core/http/http.ts";
import { answer, int, model, one, ResponseDataBaseModel } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

/** In the app's own coins. */
class BuyBookInfo extends model({ bookPrice: int.required, balance: int.required }) {}
class BuyBookInfoModel extends answer(one(BuyBookInfo).required) {}

/** Where a book was offered. */
export interface Offer {
  recPageName: string;
  recName: string;
  bookId: string;
}

/** What a reader says about a book that is recommended: 1 read already, 2 not interested. */
export type NegType = 1 | 2;

export const api = {
  getBuyBookInfo: ({ recPageName, recName, bookId }: Offer) =>
    get("/api/v2/bookCity/getDiscountBookInfo", BuyBookInfoModel, { recPageName, recName, bookId }),
  buyBook: ({ recPageName, recName, bookId }: Offer) =>
    publish("/api/v2/bookCity/buyDiscountBook", ResponseDataBaseModel, { recPageName, recName, bookId }),
  unlike: (bookId: string, negType: NegType) =>
    ensure("/api/v1/bookCity/recommendNeg", ResponseDataBaseModel, { bookId, negType, type: 1 }),
  setColor: (bookIds: string[], colors: string[]) =>
    ensure("/api/v2/tool/setBookColor", ResponseDataBaseModel, { bookIds, colors }, { sender: undefined }),
};

/** Lets later lists bring the main colour that was found in a book's cover. */
export function keepColor(bookId: string, color: string) {
  const ignore = (error: unknown) => ZqLogger.error(`setBookColor: ${error}`);
  api.setColor([bookId], [color]).catch(ignore);
}
