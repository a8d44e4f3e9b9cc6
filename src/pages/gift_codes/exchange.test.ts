/*
 * Tests `exchange` from two sides: which prices reach the buying sheet, and whether a reader can
 * pay twice without having heard of the first gift. The first test scripts the refusals and the
 * sheet's answers by hand. The second lets `playOrders` make moves and restarts against a
 * pretended service that counts, for each reader, what was paid and what was told. Both share the
 * spies set up here, so each test sets the answers it needs.
 */
import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { coins } from "#components/balances/coins.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import type { Payments } from "#core/pay/payments.ts";
import { newPayments, restartPayments } from "#core/test_orders/payments.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { GUEST } from "#core/test_orders/world.ts";
import { exchange } from "./exchange.tsx";
import { api } from "./services/api.ts";
import { giftForCoins } from "./services/gift_for_coins.ts";

/** The module is started anew: what it imports is another then. */
const module = vi.hoisted((): { payments?: Payments } => ({}));
vi.mock("./components/buy_dialog.tsx", () => ({ BuyDialog: () => null }));
vi.mock("#core/pay/payments.ts", async (load) => ({
  ...(await load<object>()),
  // A getter, so that each access finds the current instance: the second test replaces it at its
  // start and at each restart.
  get payments() {
    return module.payments;
  },
}));

const PRICE = 300;
const none = { booksInfo: { items: [] }, marketInfo: [] };
const told = vi.spyOn(Toast, "show").mockImplementation(() => {});
const sheet = vi.spyOn(Modal, "bottomSheet").mockResolvedValue(true);
const free = vi.spyOn(api, "exchange");
vi.spyOn(Modal, "dialog").mockResolvedValue(undefined);
vi.stubGlobal("reportError", () => {});

/** The service offers the gift for coins. */
const offer = (changeInfo?: object) => {
  // Has the shape that `explain` unpacks: an HttpError whose cause carries the code, and a
  // response whose data is decoded again for the price.
  const response = {
    data: { code: -32007, data: { ...none, changeInfo } },
    request: { baseUrl: "", path: "/gift", query: {} },
  };
  return new HttpError({} as never, new UnexpectCodeError(response as never, -32007, "本周次数已用完"));
};

test("a gift is offered for coins only at a price that the reader can see", async () => {
  const payer = vi.spyOn(nativeBridge.appChannel, "invoke").mockResolvedValue(true);
  sheet.mockResolvedValue(undefined);
  for (const change of [undefined, { name: "《长安客》" }, { name: "《长安客》", price: PRICE }]) {
    free.mockRejectedValueOnce(offer(change));
    await exchange({ isGone: true } as never, "CODE");
  }
  // The first two offers have no price, so each ends in the service's own message. Only the third
  // opens the sheet, which is closed without a yes.
  expect(told.mock.calls).toEqual([["本周次数已用完"], ["本周次数已用完"]]);
  expect(sheet).toHaveBeenCalledTimes(1);

  // The yes to 300 comes after 100 seconds, longer than the 60 that an offer holds, so `exchange`
  // asks again with 300 as agreed. The second refusal says 600, so the reader is told of the
  // change and sees another sheet. With the one from above that makes three.
  free.mockRejectedValueOnce(offer({ price: PRICE })).mockRejectedValueOnce(offer({ price: 2 * PRICE }));
  sheet.mockImplementationOnce(async () => {
    vi.setSystemTime(Date.now() + 100_000);
    return true; // a tap on the old price
  });
  await exchange({ isGone: true } as never, "CODE");
  payer.mockRestore();
  expect([told.mock.lastCall, sheet.mock.calls.length]).toEqual([["价格有变化，请确认后再兑换"], 3]);
});

test("whatever happens, nobody pays for a gift while they don't know of the last one, or in silence", () =>
  playOrders((world) => {
    module.payments = newPayments();
    // The test before left the sheet answering undefined; here every offer is taken.
    sheet.mockResolvedValue(true);
    free.mockImplementation(async () => Promise.reject(offer({ price: PRICE })));
    const accounts: Record<string, { paid: number; told: number }> = {};
    const accountOf = (reader: string | number) => (accounts[reader] ??= { paid: 0, told: 0 });
    /** The first digit says whose balance it is. */
    const SHARE = 1e6;
    world.answer("/api/v1/user/account", ({ reader }) => {
      if (reader === GUEST) throw new Error("请先登录");
      // The balance tells the reader: number 2 with one gift paid has 2,000,000 - 300 = 1,999,700,
      // and dividing by SHARE and rounding up gives 2 again. This holds while one reader's
      // payments stay below SHARE, up to 3333 gifts.
      const balance = Number(reader) * SHARE - accountOf(reader).paid * PRICE;
      return { balance: { balance }, now: 0, items: [] };
    });
    world.answer("/api/v1/gift/exchange", ({ reader }) => {
      const account = accountOf(reader);
      // The first payment passes with 0 against 0. A second one before the listener has run would
      // find 1 against 0, which is a fault.
      if (account.paid > account.told) world.faults.push(new Error(`${reader} has paid again without knowing`));
      account.paid++;
      return none;
    });
    // The listener is set before `follow` starts, so that an outcome which `follow` brings finds
    // it.
    const follow = () => {
      module.payments!.onThere(giftForCoins, () => {
        const account = accountOf(Math.ceil(coins.count! / SHARE));
        account.told = account.paid;
      });
      return module.payments!.follow(giftForCoins);
    };
    void follow().catch(() => {});
    const taps = new OneAtATime(); // as the button has it
    // Hands over no order, so this look starts no new purchase.
    const look = () => module.payments!.sell(world.page, giftForCoins, async () => undefined);
    const isOpen = () => !!module.payments!.standingOf(giftForCoins);
    return {
      restart() {
        module.payments = restartPayments();
        // The earlier listener belongs to the instance that was replaced, so the new one needs its
        // own.
        void follow().catch(() => {});
      },
      moves: { exchanges: () => taps.run(() => (isOpen() ? look() : exchange(world.page, "CODE"))) },
      // Whatever still stands is settled first. Only then must the two counts agree, or somebody
      // has paid in silence.
      async end() {
        await module.payments!.follow(giftForCoins);
        if (isOpen()) await look();
        expect(isOpen()).toBe(false);
        const { paid, told } = accountOf(world.reader);
        expect(told).toBe(paid);
      },
    };
  }));
