import { memberApi } from "#pages/membership/services/api.ts";
import { GetWelfareStatus } from "#pages/welfare/services/get_welfare_status.ts";
import { api } from "./api.ts";

/** Whether the reader is new here and can be offered the membership. */
export async function isWelcomeOffered() {
  const { data } = await GetWelfareStatus.getWelfareStatus({ useCache: false });
  if (data?.isShowFlowNewbieBtn !== 1) return false;
  return memberApi.getMemberPopWin().then(
    () => true,
    () => false,
  );
}

/** Whether this reader is to be led to the membership. */
export async function isMembershipOffered(signal?: AbortSignal) {
  const { data } = await api.getMemberInfo(signal);
  return !!data && data.isSuperMemberShowInLandPage !== 0;
}
