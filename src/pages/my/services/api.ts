import { get } from "#core/http/http.ts";
import { AmountInfoModel, UserModel } from "./models/user.ts";

/** What the reader's own page shows of them. */
export const api = {
  getUserInfo: (signal?: AbortSignal) => get("/api/v1/user/get", UserModel, {}, { signal }),
  getAmountInfo: (signal?: AbortSignal) => get("/api/v1/user/amountInfo", AmountInfoModel, {}, { signal }),
};
