import { observer } from "mobx-react-lite";
import { type MouseEvent, useState } from "react";
import { BalanceLine } from "#components/balances/balance_line.tsx";
import { canPay } from "#components/balances/balances.ts";
import { Button } from "#components/button/button.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { PayButton } from "#components/pay_button/pay_button.tsx";
import { payments } from "#core/pay/payments.ts";
import type { Sale } from "#core/pay/sale.ts";
import { useBought } from "#core/pay/use_sale.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { decorationUser } from "../services/decoration_user.ts";
import type { DecorationKind } from "../services/decorations.ts";
import { orderOf } from "../services/sale.ts";
import { type Item, wardrobe } from "../services/wardrobe.ts";
import css from "./buy_dialog.module.css";

/** Its button comes up under the finger: a second quick tap on what opened it must not pay. In milliseconds. */
const SLIDE = 300;

interface BuyDialogProps {
  kind: DecorationKind;
  item: Pick<Item, "id" | "priceList">;
  sale: Sale;
  /** Told of a tap that pays. */
  onBuy: () => void;
  onRecharge: () => void;
}

/** The ways to buy an item: what the chosen one costs, and what there is to pay with. */
export const BuyDialog = observer(function BuyDialog({ kind, item, sale, onBuy, onRecharge }: BuyDialogProps) {
  const { route, close } = usePageContext();
  useBought(sale, () => void close()); // the button that has opened it may be gone: readers try on another item meanwhile
  const prices = wardrobe.pricesOf(kind, item); // the prices may have changed meanwhile
  const [last, choose] = useState(prices[0]);
  const chosen =
    prices.find((price) => price === last) ?? prices.find((price) => price.priceId === last?.priceId) ?? prices[0];
  const { iosWorthBalance = 0, worthBalance = 0 } = decorationUser.instance ?? {};
  const balances = { iosWorthBalance, worthBalance };
  if (!chosen) return null;
  const { count = Number.POSITIVE_INFINITY } = chosen;
  const dropHastyTap = (event: MouseEvent) => {
    if (performance.now() - route.openedAt < SLIDE) event.stopPropagation();
  };
  const order = async () => {
    if (wardrobe.isTheirs(kind, item.id)) return void close(); // the item is theirs by now: a second payment would bring nothing
    onBuy();
    return orderOf(kind, item.id, chosen);
  };
  return (
    <div className={css.dialog}>
      <Grid columns={Math.min(prices.length, 2)} columnGap={ppx(6)} rowGap={ppx(6)}>
        {prices.map((price, i) => (
          <button
            key={i}
            type="button"
            className={css.price}
            aria-pressed={price === chosen}
            disabled={payments.isChosen}
            onClick={() => choose(price)}
          >
            <span>{price.timeStr}</span>
            <b>
              {price.count}
              <small>币</small>
            </b>
            {price.desc && <i>{price.desc}</i>}
          </button>
        ))}
      </Grid>
      <p className={css.amount}>
        实付：<b>{chosen.count}墨柚币</b>
      </p>
      <BalanceLine {...balances} />
      <div className={css.button} onClickCapture={dropHastyTap}>
        {canPay(balances, count) || payments.standingOf(sale) ? (
          <PayButton size="max" sale={sale} text="购买" order={order} />
        ) : (
          <Button
            size="max"
            mode="linear"
            skin="primary"
            text="充值"
            disabled={payments.isRunning}
            onTap={onRecharge}
          />
        )}
      </div>
    </div>
  );
});
