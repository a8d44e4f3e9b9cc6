/*
 * Hands `playOrders` a made-up bean service, taps for two characters and a check for the end.
 * Wishes and arrivals both go into `world.books`, and the purse is measured against the service's
 * own `accounts`.
 */
import { expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { giveRedBean } from "./give.tsx";
import { purse } from "./purse.ts";
import { bookReceiver } from "./receiver.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});

test("whatever happens, each bean goes to the one who was tapped, or comes back", () =>
  playOrders((world) => {
    const accounts: Record<string, number> = { 7: 5, 8: 40 };
    world.answer("/api/v1/redBean/getUserRedBeanCount", ({ reader }) => ({ account: accounts[reader], convert: {} }));
    world.answer("/api/v1/redBean/useRedBean", ({ reader, data: { roleId, count } }) => {
      // Refused before anything is booked: with 5 beans, a gift of 6 leaves account and books
      // alone.
      if (count > accounts[reader]!) throw new Error("红豆不足");
      accounts[reader]! -= count;
      world.books.do(reader, roleId, count);
      return {};
    });
    const give = async (roleId: string) => {
      const { reader, page } = world;
      // Noted before the wait: only an empty purse makes `canGive` look whether the page has
      // closed, so a filled one may still give there.
      const wasThere = purse.count > 0;
      world.books.want(reader, roleId);
      const isGiven = await giveRedBean(page, bookReceiver("1", roleId));
      if (!isGiven) world.books.want(reader, roleId, -1);
      else expect(wasThere || !page.isGone).toBe(true);
    };
    return {
      moves: { "taps 1": () => give("1"), "taps 2": () => give("2") },
      async end() {
        const account = accounts[world.reader] ?? 0;
        // Beans on their way may be missing here, but there must not be too many.
        expect(purse.count, "shown").toBeLessThanOrEqual(account);
        await purse.load();
        expect(purse.count, "shown").toBe(account);
      },
    };
  }));
