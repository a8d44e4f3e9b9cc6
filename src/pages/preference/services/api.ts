import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { PreferenceListModel } from "./models.ts";

const { get, post } = service(dioManager.client, APP_API);

export const api = {
  getPreferenceList: (signal?: AbortSignal) =>
    get("/api/v2/readPreference/getPreferenceList", PreferenceListModel, { userId: null }, { signal }),
  savePreference: (tagIds: readonly string[]) =>
    post("/api/v2/readPreference/savePreference", ResponseDataBaseModel, { tagIds }),
};
