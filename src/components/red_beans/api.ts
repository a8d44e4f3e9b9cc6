/*
 * Asks the service for a reader's red beans and sends it their gifts; the answers are decoded by
 * models before the purse uses them.
 */
import { get, post } from "#core/http/http.ts";
import { answer, int, model, one, ResponseDataBaseModel } from "#core/model/decode.ts";

class Convert extends model({ popularity: int, count: int }) {}

class UserRedbeanModel extends answer(one(model({ account: int, convert: one(Convert) })).required) {}

export const api = {
  // The purse aborts `signal` when its reader is forgotten.
  getUserRedBeanCount: (signal: AbortSignal) =>
    get("/api/v1/redBean/getUserRedBeanCount", UserRedbeanModel, {}, { signal }),
  /** `type` 1: to a book, whose `roleId` is "0"; 2: to a character of it. */
  giveRedBeans: (gift: { bookId: string; roleId: string; type: 1 | 2; count: number }) =>
    post("/api/v1/redBean/useRedBean", ResponseDataBaseModel, gift),
};
