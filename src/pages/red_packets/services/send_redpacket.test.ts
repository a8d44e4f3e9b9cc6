/*
 * Plays sending, looking and restarting against a service that may take a red packet long after
 * its answer has failed. Each tap brings a fresh uuid, but `findTry` may replace it with that of
 * an earlier try. The service's side keeps the uuids paid for, the payments' side counts what the
 * reader was told, and a fault is recorded when the first runs ahead of the second by more than
 * one.
 */
import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Toast } from "#core/modal/toast.tsx";
import { newPayments, restartPayments } from "#core/test_orders/payments.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { whoPays } from "#core/user/user.ts";
import { findTry, orderRedpacket, redpacketSale as sale, sentRedpackets } from "./send_redpacket.ts";

vi.stubGlobal("reportError", () => {});
vi.spyOn(Toast, "show").mockImplementation(() => {});

const filled = { ruleType: 4, amountWithFee: 114, bookId: "5", totalAmount: 100, totalCount: 3, message: "打call" };
/**
 * Makes each fresh uuid different, so a repeated one can only come from a try kept on the phone.
 */
let count = 0;

test("whatever happens, no red packet is paid for again before its sender knows of the first", () =>
  playOrders((world) => {
    let payments = newPayments();
    /** How many red packets a reader was told of, and the uuids of those that they have paid for. */
    const accounts: Record<string, { told: number; paid: Set<string> }> = {};
    const accountOf = (reader: string) => (accounts[reader] ??= { told: 0, paid: new Set() });
    const follow = () => {
      // The place reads like "redpacket 7,4,5,100,3", with the reader's id first, so its first
      // digit finds the account. This needs ids that differ in their first digit.
      payments.onThere(sale, (place) => void accountOf(/\d/.exec(place!)![0]).told++);
      return payments.follow(sale);
    };
    void follow().catch(() => {});
    world.answer("/api/v1/hongBao/getHongBaoListByUser", ({ reader }) => ({
      ...{ total: accountOf(reader).paid.size, items: [] },
    }));
    world.answer("/api/v1/hongBao/addHongBao", ({ reader, data: { uuid } }) => {
      const take = () => {
        const { told, paid } = accountOf(reader);
        paid.add(uuid);
        // With nothing told, one uuid is fine (1 > 1 fails) and a second is a fault (2 > 1). The
        // same uuid again leaves the set as it was.
        if (paid.size > told + 1) world.faults.push(new Error(`${reader} has paid again without knowing`));
      };
      if (world.isCalm || world.isOver || world.dice.below(4)) {
        take();
        return { sendStatus: 0 };
      }
      void world.wait(20_000).then(take); // it has given up, and does it all the same
      return "504 Gateway Time-out";
    });
    const taps = new OneAtATime(); // as the button has it
    const send = async () => {
      const { page } = world;
      const payer = await whoPays();
      if (!payer) return;
      // The total has to be known before the order, which expects one more than it.
      await sentRedpackets.load();
      const { uuid, place } = await findTry(filled, String(count++));
      if (!payer.isPresent) return; // their sheet closes
      // The reader is looked at once more when the order is made, since they may have gone by
      // then; without an order nothing is sent.
      await payments.sell(page, sale, async () =>
        payer.isPresent ? orderRedpacket({ ...filled, uuid }, place) : undefined,
      );
    };
    return {
      restart: () => {
        // `follow` reads this variable, so the new payments must be in place before it registers
        // `onThere` with them.
        payments = restartPayments();
        void follow().catch(() => {});
      },
      moves: { sends: () => taps.run(send), "looks at those sent": () => sentRedpackets.load() },
      async end() {
        await payments.follow(sale);
        // A payment may still stand after following. Selling once more, with a callback that
        // orders nothing, gives it another chance to settle without paying anew.
        if (payments.standingOf(sale)) await payments.sell(world.page, sale, async () => undefined);
        expect(payments.standingOf(sale)).toBeUndefined();
      },
    };
  }));
