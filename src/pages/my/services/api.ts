import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { AmountInfoModel, UserModel } from "./models/user.ts";

const { get } = service(dioManager.client, APP_API);

/** What the reader's own page shows of them. */
export const api = {
  getUserInfo: (signal?: AbortSignal) => get("/api/v1/user/get", UserModel, {}, { signal }),
  getAmountInfo: (signal?: AbortSignal) => get("/api/v1/user/amountInfo", AmountInfoModel, {}, { signal }),
};
