/*
 * Lists what a purchase has brought, purely from the offer that showBought hands over. The row for
 * the extra daily coins appears only with withContract, which there depends on the contract status
 * in the store and not on what was chosen on the page.
 */
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Offer } from "../services/offer.ts";
import css from "./dialogs.module.css";

/** What the purchase has brought. */
export function BoughtDialog({ offer: { usual, today, withContract, gain } }: { offer: Offer }) {
  // showBought does not wait for a result, so the button closes the dialog without a value.
  const { close } = usePageContext();
  return (
    <div className={css.card}>
      <h2>30天福利期开启成功</h2>
      <ul className={css.brought}>
        <li>
          <ZqImage src="resources/imgs/membership_zq_coin.png" width={ppx(24)} height={ppx(24)} />
          有价墨柚币{usual.returnAmount}
        </li>
        <li>
          <ZqImage src="resources/imgs/membership_gift.png" width={ppx(24)} height={ppx(24)} />
          今日赠币x{today}
        </li>
        {withContract && (
          <li>
            <ZqImage src="resources/imgs/membership_gift.png" width={ppx(24)} height={ppx(24)} />
            <div>
              自动续费每日额外赠币x{gain}
              <p className={css.note}>（关闭自动续费，立即失去该权益）</p>
            </div>
          </li>
        )}
      </ul>
      <p className={css.got}>已得以上奖励</p>
      <Button mode="linear" skin="primary" text="知道了" onTap={() => close()} />
    </div>
  );
}
