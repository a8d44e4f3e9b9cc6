import type { Feature } from "../feature.ts";

export default {
  "GET /api/v1/welfareNew/getWelfareStatus": ({ user }) => ({
    firstUrl: "/store?catName=index",
    otherUrl: "/store?catName=index",
    isShowFlowNewbieBtn: user.isGuest ? 1 : 0,
  }),
  "GET /api/v1/client/getIOSVisitorsLogInAndConfig": () => ({ isVisitorsLogIn: false }),
  "GET /api/v1/welfareNew/getHasPrize": ({ user }) => ({ hasNewPrize: !user.isGuest }),
} satisfies Feature;
