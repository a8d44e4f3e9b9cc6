import { expect, test, vi } from "vitest";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { presentReader } from "#core/user/reader.ts";
import { getCurrentUserId } from "#core/user/user.ts";
import { sendRedpacket } from "./send_redpacket.ts";

vi.stubGlobal("reportError", () => {});

const packet = { ruleType: 4, amountWithFee: 114, bookId: "5", totalAmount: 100, totalCount: 3, message: "打call" };

let count = 0;

test("whatever happens, no red packet is paid for again before its sender knows of the first", () =>
  playOrders((world) => {
    // Sets, so that a repeated payment under the same uuid counts once.
    const paid: Record<string, Set<string>> = { 7: new Set(), 8: new Set() };
    const known: Record<string, number> = { 7: 0, 8: 0 };
    /** The page takes one payment at a time, and forgets it with its reader. */
    let payer = 0;
    world.answer("/api/v1/hongBao/addHongBao", ({ reader, data }) => {
      paid[reader]!.add(data.uuid);
      return { sendStatus: 0 };
    });
    const send = async () => {
      const sender = presentReader();
      const id = await getCurrentUserId();
      // The reader may change while the id is being read. The move is also dropped while this
      // sender's earlier payment is still running.
      if (!id || sender !== presentReader() || payer === sender) return;
      payer = sender;
      try {
        // Each try offers a fresh uuid, so only a uuid that sendRedpacket has kept from an earlier
        // try can stop the set from growing.
        if ((await sendRedpacket({ ...packet, uuid: `${id} ${count++}` })) === "sent") known[id]!++;
      } finally {
        // Another reader may have begun a payment meanwhile, and their mark must stay.
        if (payer === sender) payer = 0;
      }
      // One lost answer gives 1 - 0 = 1, which is allowed. Trying again under a new uuid would
      // give 2 - 0 = 2 and fail.
      expect(paid[id]!.size - known[id]!, "unknown to the sender").toBeLessThanOrEqual(1);
    };
    return { moves: { sends: send } };
  }));
