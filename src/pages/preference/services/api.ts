/*
 * Reads the tags on offer with the reader's earlier choice, and saves a new one. A save sends the
 * whole list of chosen ids, not what has changed.
 */
import { ensure, get } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { PreferenceListModel } from "./models.ts";

export const api = {
  getPreferenceList: (signal?: AbortSignal) =>
    get("/api/v2/readPreference/getPreferenceList", PreferenceListModel, { userId: null }, { signal }),
  savePreference: (tagIds: readonly string[]) =>
    ensure("/api/v2/readPreference/savePreference", ResponseDataBaseModel, { tagIds }),
};
