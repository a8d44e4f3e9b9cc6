import { observable, observableStruct, runInAction } from "mobx";
import type { CSSProperties } from "react";
import { Debouncer } from "#core/debounce/debounce.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { api } from "../../services/api.ts";
import { MembershipInfoModelDataInfo } from "../../services/models/store_member.ts";

const shared = observable({ info: new MembershipInfoModelDataInfo() }, { info: observableStruct });
const debouncer = new Debouncer(1000);

const latest = new Latest();
const keep = (info: MembershipInfoModelDataInfo) => runInAction(() => void (shared.info = info));
forgetWithReader(() => keep(new MembershipInfoModelDataInfo()));

const load = () => latest.load(api.getMembershipInfo, ({ data }) => keep(data.superMemberInfo));

/** What the store says to this reader about the membership: one record for all its views, empty until the first answer. */
export const MembershipInfo = {
  get instance() {
    return shared.info;
  },
  /** Asks for news, once for all calls of a second. */
  fetch() {
    debouncer.run(() => void load());
  },
};

export type MembershipInfo = MembershipInfoModelDataInfo;

export const isMember = ({ memberStatus }: MembershipInfo) => memberStatus === 1;

/** The colours of the membership, in which a member by the year differs: `var(--memberColors)`. */
export const memberColors = ({ yearMemberStatus }: MembershipInfo) => {
  const isYearly = yearMemberStatus === 1 || yearMemberStatus === 2;
  return { "--memberColors": `var(--memberLinear${isYearly ? 2 : 1})` } as CSSProperties;
};
