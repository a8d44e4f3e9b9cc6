import "fake-indexeddb/auto";
import { makeAutoObservable, runInAction } from "mobx";
import { expect, test, vi } from "vitest";
import { hibridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Latest } from "#core/store/latest.ts";
import { newPayments, restartPayments } from "#core/test_orders/payments.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { forgetWithReader, hearReader, presentReader } from "#core/user/reader.ts";
import { device } from "#platform/device.ts";
import { appStore } from "./app_store.ts";
import { type Sale, WORDS } from "./sale.ts";

/** How many months a reader has. */
interface Shown {
  reader: string;
  months: number;
}

const said = vi.spyOn(Toast, "show").mockImplementation(() => {});
vi.stubGlobal("reportError", () => {});

test("whatever happens, nothing is paid for twice, and all that is paid for is there in the end and said once", () =>
  playOrders((world) => {
    device.isAndroid = !world.dice.below(2);
    /** Months paid for, granted by the service, and of which the reader was told that they are there. */
    const accounts = { 7: { paid: 0, granted: 0, told: 0 }, 8: { paid: 0, granted: 0, told: 0 } };
    const accountOf = (reader: string) => accounts[reader as unknown as 7 | 8];
    world.answer("/member/month/recharge", async ({ reader, data }) => {
      if (reader !== data.productInfo) throw new Error("Somebody else has logged in since."); // whom the app asks
      await world.showCashier(() => world.wait(world.dice.one([5000, 100_000])));
      const account = accountOf(reader);
      if (account.paid > account.told) world.faults.push(new Error(`${reader} has paid again without knowing`));
      account.paid++;
      if (!device.isAndroid && !world.dice.below(3)) throw new Error("订单丢失");
      account.granted++;
    });
    world.answer("member.benefit.hasLostOrders", ({ reader }) => accountOf(reader).paid > accountOf(reader).granted);
    world.answer("member.benefit.retryLostOrders", ({ reader }) => {
      accountOf(reader).granted = accountOf(reader).paid;
      return true;
    });
    world.answer("/member/product/conflist", ({ reader }) => ({
      reader,
      months: accountOf(reader)?.granted ?? 0,
    }));

    const page = makeAutoObservable({ shown: undefined as Shown | undefined });
    const forget = () => runInAction(() => (page.shown = undefined));
    forgetWithReader(forget);
    const latest = new Latest();
    const ask = async () => {
      const asked = presentReader();
      const answer = await hibridge.invoke("/member/product/conflist", { productType: "3000" });
      hearReader((answer.data as Shown).reader, asked); // as with each request
      return answer;
    };
    const sale: Sale = {
      ...appStore,
      what: "membership",
      has: () => page.shown && [page.shown.months],
      load: () => latest.load(ask, ({ data }) => void (page.shown = data as Shown)),
    };
    let payments = newPayments();
    const follow = () => {
      payments.onThere(sale, () => {
        const account = accountOf(page.shown!.reader);
        account.told = account.granted;
        return true;
      });
      void payments.follow(sale).catch(() => {});
    };
    const restart = () => {
      payments = restartPayments();
      follow();
    };
    follow();
    said.mockImplementation((text) => {
      const { paid, told } = accountOf(world.reader) ?? {};
      if (text === WORDS.none && paid > told)
        world.faults.push(new Error(`${world.reader} hears that nothing is paid`));
    });
    const buy = () => {
      const { reader } = world;
      const send = () => hibridge.invoke("/member/month/recharge", { productInfo: reader });
      return payments.sell(world.page, sale, async () => ({ send }));
    };
    return {
      restart,
      moves: { buys: buy, "buys again": buy, looks: () => sale.load() },
      async end() {
        await payments.follow(sale);
        if (payments.standingOf(sale)) await buy();
        const { paid, told } = accountOf(world.reader) ?? {};
        expect(told).toBe(paid);
        expect(payments.standingOf(sale)).toBeUndefined();
      },
    };
  }));
