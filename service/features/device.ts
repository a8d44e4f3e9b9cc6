/*
 * Answers a device report with fixed flags and a string made from the user's id.
 */
import type { Feature } from "../feature.ts";

export default {
  "POST /api/v1/statistic/reportDevice": ({ user }) => ({
    isNewUser: 0,
    isNewDevice: 0,
    welfareStage: 0,
    showCheckInDialog: 0,
    userInfoString: `service-${user.id || "guest"}`,
    showCommunity: 1,
  }),
} satisfies Feature;
