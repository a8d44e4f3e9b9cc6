/*
 * Describes a decoration to the payment code as two objects: a `Sale`, which says whether the
 * reader has it, and an `Order`, which sends the purchase. Both keep their result in the wardrobe,
 * so what `send` or `load` finds out is what `has` gives next.
 */
import { Toast } from "#core/modal/toast.tsx";
import { logPurchase } from "#core/pay/log_purchase.ts";
import type { Order, Sale } from "#core/pay/sale.ts";
import { forPresentReader } from "#core/user/reader.ts";
import { Actor } from "#core/user/user.ts";
import { api } from "./api.ts";
import { decorationUser } from "./decoration_user.ts";
import type { DecorationKind, Price } from "./decorations.ts";
import { type Item, wardrobe } from "./wardrobe.ts";

const LISTS = {
  pendant: api.getMyPendantTab,
  background: api.getMyBackgroundTab,
  theme: api.getMyThemeTab,
  bgc: api.getMyBgcTab,
};

/** An item that is sold for coins. */
export const saleOf = (kind: DecorationKind, id: string | undefined): Sale => ({
  what: `${kind} ${id}`,
  has() {
    const isTheirs = wardrobe.isTheirs(kind, id);
    // Undefined means that nobody knows yet, which differs from [0], known not to be theirs.
    return isTheirs === undefined ? undefined : [isTheirs ? 1 : 0];
  },
  async load() {
    // Made before the request goes out, so that it belongs to the reader who asks and not to
    // whoever is there when the answer comes.
    const learn = forPresentReader(({ userInfo, items }: { userInfo: unknown; items: readonly Item[] }) => {
      decorationUser.learn(userInfo);
      const item = items.find((item) => item.id === id);
      // An item missing from the list becomes status 0 only if nothing was known of it; a known
      // status is not overwritten by its absence.
      if (item || !wardrobe.knows(kind, id)) wardrobe.learn(kind, [item ?? { id, status: 0 }]);
    });
    const { userInfo, useInfo } = (await LISTS[kind]()).data;
    learn({ userInfo, items: useInfo?.items ?? [] });
  },
  onThere() {
    wardrobe.invalidate(); // balances and the item's end have changed
    logPurchase("decoration");
  },
});

/** Has the service take the coins. */
export const orderOf = (kind: DecorationKind, id: string | undefined, { priceId }: Price): Order => ({
  async send() {
    // Taken before the wait, to compare the reader who pays with the one present afterwards.
    const payer = new Actor();
    await api.buyDecoration(kind, id, priceId);
    // Skipped when the request throws, even if the coins were taken; `load` can still find the
    // item then.
    if (payer.isPresent) wardrobe.own(kind, id);
  },
  refuse(reason) {
    wardrobe.invalidate(); // the price may have changed
    Toast.show(reason || "购买失败，请稍后再试");
  },
});
