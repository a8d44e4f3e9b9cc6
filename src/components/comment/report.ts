import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";

export interface Complaint {
  id?: string;
  extra?: string;
  subType: string;
  name?: string;
  /** Guests may report it too. */
  isForGuests?: boolean;
}

/** Opens the app's form for reporting a comment or an answer. The service tells by `subType` what kind it is. */
export function reportComment({ id, extra, subType, name = "评论", isForGuests }: Complaint) {
  const site = {
    site: "400",
    type: "0",
    subType,
    id: id ?? "",
    name,
    extra: extra ?? "",
    ...(!isForGuests && { pyr_isNeedLogin: "1" }),
  };
  void ZqNavigator.navigateTo(`/h5/report?${new URLSearchParams(site)}`);
}
