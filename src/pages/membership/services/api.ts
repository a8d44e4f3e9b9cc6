import { get, publish } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { MemberPopWinModel } from "./models/member_pop_win.ts";
import { MembershipInfoModel } from "./models/membership_info.ts";
import { AmountInfoModel, BookInfoModel, PopBookInfoModel, RecordInfoModel } from "./models/offers.ts";
import { OldMembershipInfoModel, UpgradeInfoModel } from "./models/old_membership.ts";

const MEMBER = "/api/v1/superMember";

/** The membership's operations. */
export const memberApi = {
  getUpgradeMemberInfo: () => get(`${MEMBER}/info`, MembershipInfoModel),
  getUpgradeMemberBooks: () => get(`${MEMBER}/books`, BookInfoModel),
  /** Where it is shown: "bookCityExpire", "fallMemberCoupon" or "quitMemberCard". `bookIds`: the first on the shelf. */
  getpopWindowBooks: (bookIds: string, wherePage: string) =>
    get(`${MEMBER}/popWindowBooks`, PopBookInfoModel, { bookIds, wherePage }),
  getMemberPopWin: ({ bookId = "0", chapterId = "0" } = {}) =>
    get(`${MEMBER}/memberPopWin`, MemberPopWinModel, { bookId, chapterId }),
  /** Changes from the old card to the new one. */
  upgradeMembership: () => publish(`${MEMBER}/upgradeMember`, ResponseDataBaseModel, {}),
  getOldMemberInfo: () => get("/api/v2/membership/info", OldMembershipInfoModel),
  getOldMemberUpgradeInfo: () => get("/api/v2/membership/upgradeInfo", UpgradeInfoModel),
  getUpgradeMemberRecord: (pageIndex: number) =>
    get("/api/v1/membership/record", RecordInfoModel, { pageIndex, pageSize: 20 }),
  /** What the membership has saved the reader. */
  getUpgradeMemberAmount: () => get("/api/v1/membership/amount", AmountInfoModel, { pageIndex: 1, pageSize: 20 }),
};
