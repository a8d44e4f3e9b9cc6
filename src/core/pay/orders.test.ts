import { expect, test, vi } from "vitest";
import { hibridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Latest } from "#core/store/latest.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { presentReader } from "#core/user/reader.ts";
import { whoPays } from "#core/user/user.ts";
import { payments } from "./payments.ts";
import { Purchase } from "./purchase.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});
vi.stubGlobal("reportError", () => {});

test("whatever happens, what has been paid for is not paid for again, and is there in the end", () =>
  playOrders((world) => {
    const paid: Record<string, number> = {};
    /** How many payments a reader has made without anything that they could know of the one before. */
    let blind = 0;
    let purchase = new Purchase();
    let hasRestarted = false;
    /** Whose payments the service knows nothing of, until the app tells it again. */
    const lost = new Set<string>();
    world.answer("/member/month/recharge", ({ reader }) => {
      if (paid[reader]) blind++;
      paid[reader] = 1;
      if (world.dice.below(3)) return;
      lost.add(reader);
      throw new Error("订单丢失");
    });
    world.answer("member.benefit.hasLostOrders", () => lost.size > 0);
    world.answer("member.benefit.retryLostOrders", () => {
      lost.clear();
      return true;
    });
    world.answer("/member/product/conflist", ({ reader }) => ({ isMember: !!paid[reader] && !lost.has(reader) }));
    /** What the page shows, for whom. */
    let shown = { reader: 0, isMember: false };
    const latest = new Latest();
    const look = async () => {
      const ask = () => hibridge.invoke("/member/product/conflist", { productType: "3000" });
      await latest.load(ask, ({ data }) => {
        shown = { reader: presentReader(), ...(data as { isMember: boolean }) };
      });
      return shown.isMember;
    };
    const buy = async () => {
      const payer = await whoPays();
      if (!payer) return;
      if (shown.reader !== presentReader()) return look(); // nothing is offered before the page has loaded for them
      if (shown.isMember) return;
      await purchase.buy(
        payer,
        (signal) => hibridge.invoke("/member/month/recharge", { productInfo: "{}" }, signal),
        look,
      );
    };
    return {
      moves: {
        buys: buy,
        "buys again": buy,
        "has paid for something else": () => void (payments.isRunning || lost.add("something else")),
        "starts the app anew": () => {
          if (payments.isRunning || hasRestarted) return;
          hasRestarted = true;
          purchase = new Purchase();
          shown = { reader: 0, isMember: false };
        },
      },
      async end() {
        expect(blind).toBe(0);
        if (purchase.isAwaited) await purchase.check();
        expect(purchase.isAwaited).toBe(false);
      },
    };
  }));
