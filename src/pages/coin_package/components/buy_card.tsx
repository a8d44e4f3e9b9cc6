/*
 * Shows what the package brings, its price and the button that buys it. The button stays disabled
 * until the terms are agreed to and the offer has a price; a tap runs orderPackage, which fetches
 * the app's product, asks for consent where the device is not Android, and gives back the order to
 * send. As an observer the card follows the standing of the payment, and RenewLine is there only
 * while there is none.
 */
import { observer } from "mobx-react-lite";
import type { CSSProperties } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { PayButton } from "#components/pay_button/pay_button.tsx";
import { payments } from "#core/pay/payments.ts";
import { isVisitor } from "#core/user/ios_visitors.ts";
import { useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { VisitorTerms } from "#pages/membership/shared/subscription_terms.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Offer } from "../services/offer.ts";
import { coinPackage } from "../services/package_store.ts";
import css from "./buy_card.module.css";
import { orderPackage } from "./buy_package.tsx";
import { PackageFrame } from "./package_frame.tsx";
import { RenewLine } from "./renew_line.tsx";

/** What a month of the package brings and costs, and the way to buy it. */
export const BuyCard = observer(function BuyCard({ offer, isAgreed }: { offer: Offer; isAgreed: boolean }) {
  // orderPackage needs it to open the terms, and to stop if another page has come in front while
  // the app was asked for its products.
  const context = usePageContext();
  const needsTerms = useOfReader(isVisitor);
  // A hundred coins are worth one yuan, so a returnAmount of 600 reads as ¥6.
  const { usual, daily } = offer;
  return (
    <PackageFrame>
      <ul className={css.gains}>
        <li>
          <Picture name="zq_coin" />
          <p>
            购买后直接得<b>{usual.returnAmount}</b>墨柚币，价值¥{usual.returnAmount / 100}
          </p>
        </li>
        <li>
          <Picture name="gift" />
          <p>
            额外赠送
            <b
              role="img"
              className={css.running}
              aria-label={String(usual.extraAmount)}
              style={{ "--runningCoins": usual.extraAmount } as CSSProperties}
            />
            墨柚币/月，每日领{daily}币
          </p>
        </li>
        <li className={css.later}>
          <Picture name="mystic" />
          更多权益即将上线
        </li>
      </ul>
      <div className={css.pay}>
        <PayButton
          sale={coinPackage}
          order={() => orderPackage(context, offer)}
          disabled={!isAgreed || !offer.isPriced}
        >
          <Price offer={offer} />
        </PayButton>
      </div>
      {!payments.standingOf(coinPackage) && <RenewLine offer={offer} />}
      {needsTerms && (
        <div className={css.visitor}>
          <VisitorTerms />
        </div>
      )}
    </PackageFrame>
  );
});

/**
 * The name is part of the image's path: "gift" loads resources/imgs/membership_gift.png.
 */
const Picture = ({ name }: { name: string }) => (
  <ZqImage src={`resources/imgs/membership_${name}.png`} width={ppx(24)} height={ppx(24)} />
);

/**
 * With a usual price of 20 and a product price of 10, a first purchase shows ¥20 struck through
 * before ¥10, and the discount badge. Otherwise the product's price stands alone, as a price per
 * month.
 */
const Price = ({ offer: { isFirst, product, usual } }: { offer: Offer }) => (
  <span className={css.price}>
    {isFirst && <s>¥{usual.price}/月</s>}
    <span className={css.small}>¥</span>
    <b>{product.price}</b>
    {isFirst ? "购买" : <span className={css.small}>/月 购买</span>}
    {isFirst && (
      <span className={css.discount}>
        <ZqImage src="resources/imgs/membership_discount.png" width={ppx(60)} height={ppx(29)} />
        <span>首月特惠</span>
      </span>
    )}
  </span>
);
