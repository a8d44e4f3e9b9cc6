/*
 * Shows what a gift costs beside what the reader holds, and gives them one button that either
 * agrees or leads to the recharge page. The sheet pays nothing itself: it closes with true, and
 * whoever opened it goes on from there. Price and balances both come from the offer passed in and
 * are not asked again while the sheet is open.
 */
import { useRef } from "react";
import { type Balances, canPay } from "#components/balances/balances.ts";
import { ReportableButton } from "#components/button/reportable.tsx";
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { BubbleTip } from "#packages/kt_bubble_tip/bubble_tip.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { device } from "#platform/device.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { ChangeInfo, Coins, type Exchange } from "../services/api.ts";
import css from "./gift_dialogs.module.css";

/** Here gift coins pay too. */
const balancesOf = ({ balance, iosFreeBalance, iosWorthBalance, freeBalance, worthBalance }: Coins): Balances =>
  device.isAndroid
    ? { iosWorthBalance: 0, worthBalance: balance }
    : { iosWorthBalance: iosFreeBalance + iosWorthBalance, worthBalance: freeBalance + worthBalance };

/** Offers the gift for coins. Closes with true when the reader takes it, also after they have bought coins for it. */
export function BuyDialog({ code, offer }: { code: string; offer: Exchange }) {
  const context = usePageContext();
  const navigate = useNavigate();
  // A ref, since nothing drawn depends on it: it only has to last from the tap until the sheet is
  // seen again.
  const isRecharging = useRef(false);
  // An offer may lack `changeInfo` or `userInfo`. A model made from `{}` stands in, so there is
  // still something to read the fields from.
  const { name, price, originPrice, tip } = offer.changeInfo ?? ChangeInfo.fromJson({});
  const balances = balancesOf(offer.userInfo ?? Coins.fromJson({}));
  // Drops the zeros. Sums of 30 and 50 show as 30墨柚币+50墨柚币, with a tip that one purchase cannot
  // draw on both; a single 50 shows alone, and nothing at all as 0墨柚币. On Android the first sum is
  // fixed at 0, so the tip cannot appear there.
  const filled = [balances.iosWorthBalance, balances.worthBalance].filter(Boolean);
  const isEnough = canPay(balances, price);
  // The flag is set before leaving, so a second tap does not open the recharge page twice.
  const buy = () => {
    if (isEnough) return context.close(true);
    if (isRecharging.current) return;
    isRecharging.current = true;
    navigate("/recharge");
  };
  // The flag also keeps the sheet open when it comes back into view for another reason than
  // recharging. A price of 300 against an original 500 brings the tag and the struck-out price;
  // equal prices bring neither.
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "submitgiftcode", pageId: code })} isVisibleReporter>
      <VisibilityWrapper onRevisible={() => isRecharging.current && context.close(true)}>
        <div className={css.sheet}>
          {tip && <p className={css.band}>{tip}</p>}
          <div className={css.offer}>
            {price < originPrice && <CornerTag text="幸运特价" radius={4} />}
            <h2>{name}</h2>
            <p>
              {price} 墨柚币 {price < originPrice && <s>{originPrice} 墨柚币</s>}
            </p>
          </div>
          <p className={css.balance}>
            {filled.length || device.isAndroid ? "余额：" : ""}
            {filled.map((sum) => `${sum}墨柚币`).join("+") || "0墨柚币"}
            {filled.length > 1 && (
              <BubbleTip
                className={css.help}
                content={<span className={css.tip}>iOS端+其他端，单笔购买不支持两端共用</span>}
                color="#000"
                radius={2}
                lifetime={3000}
                label="说明"
              >
                <SvgIcon name="resources/icons/question_mark.svg" width={ppx(13)} />
              </BubbleTip>
            )}
          </p>
          <ReportableButton
            data={new ReportableData({ element: "submitexchange" })}
            mode="linear"
            skin="primary"
            size="lg"
            width="100%"
            text={isEnough ? "立即兑换" : "余额不足，充值并兑换"}
            onTap={buy}
          />
        </div>
      </VisibilityWrapper>
    </Reportable>
  );
}
