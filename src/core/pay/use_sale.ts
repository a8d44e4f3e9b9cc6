import { useEffect, useEffectEvent } from "react";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { useReader } from "#core/user/reader.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { payments } from "./payments.ts";
import { type Order, type Sale, WORDS } from "./sale.ts";

/**
 * For a button of one's own that sells something, in an `observer`. What was paid for is looked after while it shows. Rows of
 * long lists call `payments.sell` instead.
 */
export function useSale(sale: Sale) {
  const page = usePageContext();
  const taps = useOneAtATime();
  const reader = useReader();
  const follow = useEffectEvent(() => payments.follow(sale));
  useEffect(() => {
    follow().catch((error) => ZqLogger.error(`an earlier payment is not looked after: ${error}`));
  }, [sale.what, reader]);
  const standing = payments.standingOf(sale);
  const { paying, refresh } = { ...WORDS, ...sale.words };
  return {
    /** How an open payment stands; nothing when it is for sale. */
    standing,
    /** What the button says then, in place of the price. */
    text: standing && { paying, confirming: "正在确认…", paid: refresh, unknown: refresh }[standing],
    isOff: taps.isRunning || payments.isRunning || standing === "confirming",
    /** Tells the reader what has failed. */
    sell: (take: () => Promise<Order | undefined>) =>
      void taps.run(() => payments.sell(page, sale, take).catch(defaultOnError)),
  };
}

/** Hears that the reader has what they have paid for, however late. Gives true where it tells them so itself. */
export function useBought(sale: Sale, hear: (note?: string) => unknown) {
  const handle = useEffectEvent(hear);
  useEffect(() => payments.onThere(sale, (note) => handle(note)), [sale.what]);
}
