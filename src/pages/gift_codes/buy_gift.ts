import { coins } from "#components/balances/coins.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { payments } from "#core/pay/payments.ts";
import type { Order } from "#core/pay/sale.ts";
import { Actor } from "#core/user/user.ts";
import { shelve, showGift, type Typed } from "./components/show_gift.tsx";
import { api, type Exchange } from "./services/api.ts";
import { giftForCoins } from "./services/gift_for_coins.ts";

/** Pays for what a code brings. `explain` tells why the service has refused it. A toast tells whoever has left the page by then. */
export async function buyGift(typed: Typed, price: number, explain: (refusal: unknown) => void) {
  const payer = new Actor();
  let gift: Exchange | undefined;
  let refusal: unknown;
  let left = 0;
  const order: Order = {
    price,
    async send() {
      try {
        gift = (await api.buy(typed.code)).data;
      } catch (error) {
        refusal = error;
        throw error;
      }
      if (!payer.isPresent) return;
      shelve(gift);
      coins.set(Math.min(left, coins.count ?? left)); // nobody waits for a look
    },
    refuse: (reason) => (refusal ? explain(refusal) : Toast.show(reason || NO_NETWORK)),
  };
  const unfollow = payments.onThere(giftForCoins, () => gift && showGift(typed, gift));
  try {
    await coins.load();
    left = (coins.count ?? 0) - price;
    await payments.sell(typed.context, giftForCoins, async () => (payer.isPresent ? order : undefined));
  } finally {
    unfollow();
  }
}
