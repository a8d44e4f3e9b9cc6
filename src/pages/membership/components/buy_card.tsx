import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import { PayButton } from "#components/pay_button/pay_button.tsx";
import { HelpCenter } from "#core/help_center.ts";
import { payments } from "#core/pay/payments.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { isVisitor } from "#core/user/ios_visitors.ts";
import { useOfReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { membership, membershipStore } from "../services/membership_store.ts";
import type { Offers } from "../services/offers.ts";
import { tipOf } from "../services/tiers.ts";
import { VisitorTerms } from "../shared/subscription_terms.tsx";
import { AutoRenewLine } from "./auto_renew_line.tsx";
import { Benefits } from "./benefits.tsx";
import css from "./buy_card.module.css";
import { GiftCard } from "./gift_card.tsx";
import { orderMembership } from "./order_membership.tsx";
import { PriceCell } from "./price_cell.tsx";

interface BuyCardProps {
  origin: string;
  offers: Offers;
}

/** What the membership brings and costs, and the way to buy it. */
export const BuyCard = observer(function BuyCard({ origin, offers }: BuyCardProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  const { tiers, chosen, signsContract, isAgreed } = offers;
  const { isMember, couponRemainTime } = membershipStore;
  const needsTerms = useOfReader(isVisitor);
  /** An activity may be sold on a page of its own. */
  const { jumpUrl } = chosen?.activity ?? {};
  const look = {
    size: couponRemainTime ? "max" : "lg",
    text: isMember ? "立即续费" : "立即开通",
    subText: couponRemainTime,
    disabled: !isAgreed,
  } as const;
  const order = () => {
    if (chosen) offers.keep(chosen);
    return orderMembership(context, { tier: chosen, autoRenew: signsContract, origin });
  };
  const explain = () => {
    const url = HelpCenter.helpCenterUrl({ iosCat: 11580, androidCat: 11493 });
    navigate(url);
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
          <div className={css.gift}>
            {chosen?.gift && offers.showsGift && <GiftCard gift={chosen.gift} onClose={() => offers.closeGift()} />}
          </div>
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
        <div className={css.button}>
          {jumpUrl && !payments.standingOf(membership) ? (
            <Button {...look} mode="linear" skin="primary" width="100%" onTap={() => navigate(jumpUrl)} />
          ) : (
            <PayButton {...look} sale={membership} order={order} />
          )}
        </div>
      </Reportable>
    </section>
  );
});
