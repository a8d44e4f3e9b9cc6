import { observable, observableStruct, runInAction } from "mobx";
import type { CSSProperties } from "react";
import { Debouncer } from "#core/debounce/debounce.ts";
import type { Above } from "#core/store/above.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { getMembershipInfo } from "../../services/home.ts";
import { MembershipInfoModelDataInfo } from "../../services/models/store_member.ts";

const shared = observable({ info: new MembershipInfoModelDataInfo() }, { info: observableStruct });
const debouncer = new Debouncer(1000);
/** For so long what has come with a page is news enough for the views on it. */
const FRESH = 1000;
let cameAt = Number.NEGATIVE_INFINITY;

const latest = new Latest();
const keep = (info: MembershipInfoModelDataInfo) => runInAction(() => void (shared.info = info));
forgetWithReader(() => keep(new MembershipInfoModelDataInfo()));

async function load(ask = getMembershipInfo) {
  try {
    await latest.load(ask, ({ data }) => keep(data.superMemberInfo));
  } catch (error) {
    if (shared.info.isShow === undefined) keep(MembershipInfoModelDataInfo.fromJson({})); // no place is kept for it any longer
    throw error;
  }
}

/** What the store says to this reader about the membership: one record for all its views, empty until the first answer. */
export const MembershipInfo = {
  get instance() {
    return shared.info;
  },
  /** Asks for news, once for all calls of a second. */
  fetch() {
    if (performance.now() - cameAt > FRESH) debouncer.run(() => void load());
  },
  /** Asks for news together with the books that will stand below them. `keepsPlace`: these news move no books. */
  async loadWith<Page>(above: Above, books: Promise<Page>, keepsPlace = (_info: MembershipInfo) => true) {
    debouncer.cancel();
    void load(() => above.load(getMembershipInfo(), ({ data }) => keepsPlace(data.superMemberInfo)));
    const answer = await above.rows(books);
    cameAt = performance.now();
    return answer;
  },
};

export type MembershipInfo = MembershipInfoModelDataInfo;

export const isMember = ({ memberStatus }: MembershipInfo) => memberStatus === 1;

/** The colours of the membership, in which a member by the year differs: `var(--memberColors)`. */
export const memberColors = ({ yearMemberStatus }: MembershipInfo) => {
  const isYearly = yearMemberStatus === 1 || yearMemberStatus === 2;
  return { "--memberColors": `var(--memberLinear${isYearly ? 2 : 1})` } as CSSProperties;
};
