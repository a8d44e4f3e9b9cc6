import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { WORDS } from "#core/pay/sale.ts";
import { newPayments, restartPayments } from "#core/test_orders/payments.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { BookSale } from "./book_sale.ts";

const said = vi.spyOn(Toast, "show").mockImplementation(() => {});
const PRICE = 900;

test("whatever comes in between, whoever has paid for a book hears of it, and nobody else does", () =>
  playOrders((world) => {
    /** How many books a reader has paid for, one after the other, and of how many they have heard. */
    const accounts: Record<string, { paid: number; told: number }> = {};
    const accountOf = (reader: string) => (accounts[reader] ??= { paid: 0, told: 0 });
    const sales = new Map<string, BookSale>();
    let payments = newPayments();
    const listen = (sale: BookSale) =>
      payments.onThere(sale, () => {
        const account = accountOf(sale.offer.recName);
        account.told++;
        if (account.told > account.paid) world.faults.push(new Error(`${sale.what} is said to be there`));
        return true;
      });
    world.answer("/api/v2/bookCity/getDiscountBookInfo", () => ({ bookPrice: PRICE, balance: PRICE }));
    world.answer("/api/v1/user/account", ({ reader }) => ({
      balance: { balance: 100 * PRICE - accountOf(reader).paid * PRICE },
    }));
    world.answer("/api/v2/bookCity/buyDiscountBook", ({ reader, data }) => {
      const account = accountOf(reader);
      if (reader !== data.recName) throw new Error("Somebody else has logged in since.");
      if (data.bookId !== `${reader}00${account.paid}`) throw new Error("已经购买过这本书了");
      account.paid++;
    });
    said.mockImplementation((text) => {
      const { paid, told } = accountOf(world.reader);
      if (text === WORDS.none && told < paid)
        world.faults.push(new Error(`${world.reader} hears that nothing is paid`));
    });
    /** The first book that the reader does not know to be theirs. */
    const next = () => {
      const { reader } = world;
      const bookId = `${reader}00${accountOf(reader).told}`;
      const known = sales.get(bookId);
      if (known) return known;
      const sale = new BookSale({ bookId, recName: reader, recPageName: "" });
      sales.set(bookId, sale);
      listen(sale);
      return sale;
    };
    const buy = async () => {
      const sale = next();
      if (!sale.cost) await sale.load(); // else nothing is offered
      await payments.sell(world.page, sale, sale.order);
    };
    return {
      restart() {
        payments = restartPayments();
        for (const sale of sales.values()) listen(sale);
      },
      moves: { "sees the price": () => next().load(), buys: buy, "buys again": buy },
      async end() {
        await payments.follow(next());
        if (payments.standingOf(next())) await buy();
        expect(payments.standingOf(next())).toBeUndefined();
        const { paid, told } = accountOf(world.reader);
        expect(told).toBe(paid);
      },
    };
  }));
