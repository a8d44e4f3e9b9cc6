import { useState } from "react";
import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { ZqImage } from "#components/image/image.tsx";
import { FadingPage } from "#components/page/fading_page.tsx";
import { useFade } from "#components/page/use_fade.ts";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { own } from "#core/user/own.tsx";
import { useReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { RecordsLink } from "../components/records_link.tsx";
import { memberApi } from "../services/api.ts";
import type { OldMembership as Card } from "../services/models/old_membership.ts";
import { OldBuyCard } from "./old_buy_card.tsx";
import { OldContractLink } from "./old_contract_link.tsx";
import css from "./old_membership.module.css";
import { OldUpgradeCard } from "./old_upgrade_card.tsx";

/** The reader has no such card any more. */
const GONE = -31005;
const isGone = (error: unknown) =>
  error instanceof HttpError && error.cause instanceof UnexpectCodeError && error.cause.code === GONE;

async function load() {
  const [{ data: card }, { data: upgrade }] = await Promise.all([
    memberApi.getOldMemberInfo(),
    memberApi.getOldMemberUpgradeInfo(),
  ]);
  return { items: [{ card: card.normalMembership, upgrade: upgrade.memberUpgradeInfo }], isLast: true };
}

/** The card that is no longer sold, for those who still hold it, and the way to the new one. */
const OldMembership = () => <OldMembershipOf key={useReader()} />;
export default own(OldMembership);

function OldMembershipOf() {
  const context = usePageContext();
  const fade = useFade(0, 40);
  const { frame, items } = useScrollerList(
    ({ signal }) =>
      load().catch((error) => {
        if (isGone(error) && !signal.aborted) {
          Toast.show("畅读会员已下线");
          context.close();
        }
        throw error;
      }),
    { idOf: "none", isOwn: true, isTimed: true },
  );
  const [found] = items;
  const [isContractOver, setContractOver] = useState(false);
  const hasContract = !!found?.card.contractStatus && !isContractOver;
  const noteEnd = () => setContractOver(true);
  const isYear = found?.card.isYearMembership === 1;
  const records = (
    <div className={css.records}>
      <RecordsLink />
    </div>
  );
  return (
    <Reportable data={new ReportableData({ page: "membership" })}>
      <div className={`${css.page} ${isYear ? css.year : ""}`}>
        <FadingPage fade={fade} title="会员卡" trailing={records} isOnPicture={!!found}>
          <Scroller {...frame} enablePullDown={false} enablePullUp={false}>
            <div ref={fade.start} className={css.body}>
              {found && (
                <>
                  <CardFace card={found.card} isYear={isYear} />
                  <OldBuyCard isYear={!!found.card.isYearMembership} />
                  {hasContract && <OldContractLink card={found.card} isYear={isYear} onEnd={noteEnd} />}
                  {found.upgrade && (
                    <OldUpgradeCard
                      card={found.card}
                      upgrade={found.upgrade}
                      hasContract={hasContract}
                      onContractEnd={noteEnd}
                    />
                  )}
                </>
              )}
            </div>
          </Scroller>
        </FadingPage>
      </div>
    </Reportable>
  );
}

function CardFace({ card, isYear }: { card: Card; isYear: boolean }) {
  const picture = usePictureUrl(
    isYear ? "/boss/6937_old_membership_year_title_bg.png" : "/boss/5356_old_membership_title_bg.png",
  );
  return (
    <div className={css.card}>
      <ZqImage className={css.picture} src={picture} fit="contain" />
      <ZqImage className={css.flower} src="resources/imgs/old_membership_flower.png" />
      {[8, 6, 4].map((size) => (
        <span key={size} className={css.star}>
          <SvgIcon name="resources/icons/membership_star.svg" width={ppx(size)} height={ppx(size * 1.25)} />
        </span>
      ))}
      <p className={css.saving}>{card.amount || "平均为每位会员节省41.90元/月"}</p>
      <p className={css.name}>{card.userName}</p>
      <p className={css.status}>{card.status ?? "未登录"}</p>
    </div>
  );
}
