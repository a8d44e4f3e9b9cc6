import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";

/** Opens the app's form for reporting a comment or an answer. The service tells by `subType` what kind it is. */
export function reportComment({ id, extra, subType }: { id?: string; extra?: string; subType: string }) {
  const site = {
    site: "400",
    type: "0",
    subType,
    id: id ?? "",
    name: "评论",
    extra: extra ?? "",
    pyr_isNeedLogin: "1",
  };
  void ZqNavigator.navigateTo(`/h5/report?${new URLSearchParams(site)}`);
}
