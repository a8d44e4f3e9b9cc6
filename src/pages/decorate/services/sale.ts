import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { type Payment, payments } from "#core/pay/former_payments.ts";
import { logPurchase } from "#core/pay/log_purchase.ts";
import type { Actor } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "./api.ts";
import { decorationUser } from "./decoration_user.ts";
import { type DecorationKind, isHad, type Price } from "./decorations.ts";
import { wardrobe } from "./wardrobe.ts";

const LISTS = {
  pendant: api.getMyPendantTab,
  background: api.getMyBackgroundTab,
  theme: api.getMyThemeTab,
  bgc: api.getMyBgcTab,
};

/** Asks the service whether the reader has it by now, and what they have left to pay with. */
async function isTheirs(payer: Actor, kind: DecorationKind, id: string | undefined) {
  const { data } = await LISTS[kind]();
  if (!payer.isPresent) return false;
  decorationUser.learn(data.userInfo);
  const items: readonly { id?: string; status: number }[] = data.useInfo?.items ?? [];
  return isHad(items.find((item) => item.id === id)?.status);
}

async function settle(payer: Actor, kind: DecorationKind, id: string | undefined, { priceId }: Price) {
  let isSent = false;
  const send = () => {
    isSent = true;
    return api.buyDecoration(kind, id, priceId);
  };
  const look = () => isTheirs(payer, kind, id);
  const onLate = () => wardrobe.own(kind, id);
  const pay = () => payments.pay(payer, send, { what: `${kind} ${id}`, look, onLate });
  let payment: Payment | undefined = { outcome: "unknown" };
  try {
    payment = await pay();
    // Time has passed since a payment before this one had no answer: it has come to nothing.
    if (payment?.outcome === "unknown" && !isSent) payment = await pay();
    else if (payment?.outcome === "unknown" && (await look())) payment = { outcome: "paid" };
  } catch (error) {
    ZqLogger.error(`unknown whether ${kind} ${id} was bought: ${error}`);
  }
  return payer.isPresent ? payment : undefined;
}

const purchases = new OneAtATime();

/** Somebody pays, here or elsewhere: whatever sells is off until it is known what came of that. */
export const isBuying = () => purchases.isRunning || payments.isRunning;

/**
 * Buys an item for the reader who pays. After "unknown" nobody can say whether they have it. Gives nothing when there is
 * nothing to do, as with `payments.pay`.
 */
export async function buy(payer: Actor, kind: DecorationKind, id: string | undefined, price: Price) {
  let payment: Payment | undefined;
  await purchases.run(async () => {
    payment = await settle(payer, kind, id, price);
  });
  if (payment?.outcome === "paid") logPurchase("decoration");
  return payment;
}
