import { APP_API } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { MemberPopWinModel } from "./models/member_pop_win.ts";

const { get } = service(dioManager.client, APP_API);

/** The membership's operations. */
export const memberApi = {
  getMemberPopWin: ({ bookId = "0", chapterId = "0" } = {}) =>
    get("/api/v1/superMember/memberPopWin", MemberPopWinModel, { bookId, chapterId }),
};
