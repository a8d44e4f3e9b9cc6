import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { newPayments, restartPayments } from "#core/test_orders/payments.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { forPresentReader } from "#core/user/reader.ts";
import { api } from "./services/api.ts";
import { type Pendant, Price } from "./services/decorations.ts";
import { orderOf, saleOf } from "./services/sale.ts";
import { wardrobe } from "./services/wardrobe.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});

const PRICE = Price.fromJson({ priceId: "p", count: 30 });

test("whatever happens, a decoration is paid for once, and nobody pays for what they have", () =>
  playOrders((world) => {
    // Reader 7 starts with item "1" and reader 8 with nothing, so the same tap is a purchase for
    // one and must be none for the other.
    const owned: Record<string, Set<string>> = { 7: new Set(["1"]), 8: new Set() };
    world.answer("/api/v1/decoration/buy", ({ reader, data: { id } }) => {
      // Noted as a fault instead of thrown, so the purchase still gets its normal answer and the
      // play goes on.
      if (owned[reader]!.has(id)) world.faults.push(new Error(`${reader} has paid for ${id} twice`));
      owned[reader]!.add(id);
      return {};
    });
    // A guest has no entry in `owned`, so the `?.` gives them status 0 for every item.
    const itemOf = (reader: string, id: string) => ({ id, status: owned[reader]?.has(id) ? 1 : 0 });
    world.answer("/api/v1/decoration/pendantInfo", ({ reader }) => ({
      userInfo: { userId: reader },
      recommendInfo: { title: "热门推荐", items: ["1", "2"].map((id) => itemOf(reader, id)) },
    }));
    world.answer("/api/v1/decoration/myPendantInfo", ({ reader }) => {
      if (!owned[reader]) throw new Error("请先登录");
      const items = [...owned[reader]].map((id) => itemOf(reader, id));
      return { userInfo: { userId: reader }, useInfo: { title: "我的装扮", items } };
    });
    world.answer("/logreport/groupInfo/reportAppLog", () => ({}));
    /** As the shop's tab, which guests see too. */
    const load = async () => {
      const learn = forPresentReader((items: readonly Pendant[]) => wardrobe.learn("pendant", items));
      learn((await api.getPendantTab()).data.recommendInfo!.items);
    };
    // Replaced on restart, so the moves read the variable when they run and don't hold on to an
    // old object.
    let payments = newPayments();
    const restart = () => {
      payments = restartPayments();
    };
    const tap = async (id: string) => {
      // With the item unknown, a tap only loads the list; it takes another tap to buy.
      if (!wardrobe.knows("pendant", id)) return load();
      if (wardrobe.isTheirs("pendant", id)) return;
      await payments.sell(world.page, saleOf("pendant", id), async () => orderOf("pendant", id, PRICE));
    };
    return {
      restart,
      moves: { "taps 1": () => tap("1"), "taps 2": () => tap("2"), "sees the list": load },
      // Settles both items for whoever is reading at the end: follows each sale, taps once more if
      // something still stands, and then expects nothing to be left open.
      async end() {
        await load();
        for (const id of ["1", "2"]) {
          const sale = saleOf("pendant", id);
          await payments.follow(sale);
          if (payments.standingOf(sale)) await tap(id); // which looks, and gives up what has come to nothing
          expect(payments.standingOf(sale)).toBeUndefined();
        }
      },
    };
  }));
