/*
 * Gathers the requests that the settings send to the server, each with the model that decodes its
 * answer. The two reads take a signal to abort them, the deletion takes none.
 */
import { ensure, get } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { AndroidUpdateModel, UpdateRemindModel } from "./models.ts";

export const api = {
  getAndroidUpdate: (signal?: AbortSignal) =>
    get("/api/v1/client/getAndroidUpdate", AndroidUpdateModel, {}, { signal }),
  /** All of them come at once. */
  getUpdateNotice: (signal?: AbortSignal) =>
    get("/api/v1/updateNotice/list", UpdateRemindModel, { pageIndex: 1 }, { signal }),
  deleteUpdateNotice: (bookId: readonly string[]) =>
    ensure("/api/v1/updateNotice/del", ResponseDataBaseModel, { bookId }),
};
