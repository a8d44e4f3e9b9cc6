import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { Application } from "#core/application.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { payments } from "#core/pay/former_payments.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { HelpCenter } from "#core/URL/url.ts";
import { isVisitor } from "#core/user/ios_visitors.ts";
import { useOfReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { AWAITED, membershipStore } from "../services/membership_store.ts";
import { Offers } from "../services/offers.ts";
import { tipOf } from "../services/tiers.ts";
import { VisitorTerms } from "../shared/subscription_terms.tsx";
import { AutoRenewLine } from "./auto_renew_line.tsx";
import { Benefits } from "./benefits.tsx";
import { buy } from "./buy.tsx";
import css from "./buy_card.module.css";
import { GiftCard } from "./gift_card.tsx";
import { PayButton } from "./pay_button.tsx";
import { PriceCell } from "./price_cell.tsx";

interface BuyCardProps {
  origin: string;
  buyYear: boolean;
  isAgreed: boolean;
}

/** What the membership brings and costs, and the way to buy it. */
export const BuyCard = observer(function BuyCard({ origin, buyYear, isAgreed }: BuyCardProps) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const [offers] = useState(() => new Offers(buyYear));
  const { tiers, chosen } = offers;
  const { purchase } = membershipStore;
  const needsTerms = useOfReader(isVisitor);
  /** The reader has gone to an activity's own page. */
  const isElsewhere = useRef(false);

  const pay = async () => {
    if (chosen?.activity?.jumpUrl) {
      isElsewhere.current = true;
      return void Application.router.navigateTo(context, chosen.activity.jumpUrl);
    }
    if (purchase.isAwaited) return purchase.check();
    await buy(context, { tier: chosen, autoRenew: offers.signsContract, origin });
  };
  const comeBack = () => {
    if (!isElsewhere.current) return;
    isElsewhere.current = false;
    void taps.run(() => membershipStore.load().catch(defaultOnError)); // they may have bought it there
  };
  const explain = () => {
    const url = HelpCenter.helpCenterUrl({ iosCat: 11580, androidCat: 11493 });
    void Application.router.navigateTo(context, url);
  };
  return (
    <section className={css.card}>
      <h2 className={css.title}>
        vuzuz权益
        <button type="button" onClick={explain}>
          说明
        </button>
      </h2>
      <Benefits onAct={() => offers.act()} />
      {tiers.length > 0 && (
        <>
          {chosen?.gift && offers.showsGift && <GiftCard gift={chosen.gift} onClose={() => offers.closeGift()} />}
          <div className={css.tiers}>
            {tiers.map((tier) => (
              <PriceCell
                key={`${tier.key} ${tipOf(tier)}`}
                tier={tier}
                isSelected={tier === chosen}
                onTap={() => offers.choose(tier)}
              />
            ))}
          </div>
          <AutoRenewLine offers={offers} />
        </>
      )}
      {needsTerms && (
        <div className={css.notice}>
          <VisitorTerms />
        </div>
      )}
      <Reportable data={new ReportableData({ element: "joinmembership" })} isVisibleReporter>
        <VisibilityWrapper onRevisible={comeBack}>
          <PayButton
            isOff={!isAgreed || taps.isRunning || payments.isRunning}
            onTap={() => void taps.run(() => pay().catch(defaultOnError))}
          />
        </VisibilityWrapper>
      </Reportable>
      {purchase.isAwaited && <p className={css.awaited}>{AWAITED}</p>}
    </section>
  );
});
