import type { Sale } from "#core/pay/sale.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { DecorationKind } from "#pages/decorate/services/decorations.ts";

/** The first page goes first, in milliseconds. */
const LATER = 5000;

const decoration = (kind: DecorationKind) => async (id: string) =>
  (await import("#pages/decorate/services/sale.ts")).saleOf(kind, id);

/** All that readers pay for, by the first word of its name. The rest of the name says which one it is. */
const sales: Record<string, (which: string) => Promise<Sale>> = {
  membership: async () => (await import("#pages/membership/services/membership_store.ts")).membership,
  coins: async () => (await import("#pages/coin_package/services/package_store.ts")).coinPackage,
  gift: async () => (await import("#pages/gift_codes/services/gift_for_coins.ts")).giftForCoins,
  redpacket: async () => (await import("#pages/red_packets/services/send_redpacket.ts")).redpacketSale,
  pendant: decoration("pendant"),
  background: decoration("background"),
  theme: decoration("theme"),
  bgc: decoration("bgc"),
  credit: async () => (await import("#pages/credit_read/services/credit_store.ts")).creditContract,
  async book(bookId) {
    const { BookSale } = await import("#components/book_item/book_sale.ts");
    return new BookSale({ bookId, recPageName: "", recName: "" });
  },
};

async function findSale(what: string) {
  const [kind = "", ...which] = what.split(" ");
  return sales[kind]?.(which.join(" "));
}

/** Whoever has paid hears what came of it, on whichever page they are after a new start. */
export async function resumePayments() {
  try {
    await wait(LATER);
    const { payments } = await import("#core/pay/payments.ts");
    await payments.resume(findSale);
  } catch (error) {
    ZqLogger.error(`nobody looks after earlier payments: ${error}`);
  }
}
