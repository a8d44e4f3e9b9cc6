import { expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { forPresentReader } from "#core/user/reader.ts";
import { whoPays } from "#core/user/user.ts";
import { api } from "./services/api.ts";
import { isHad, Price } from "./services/decorations.ts";
import { buy, isBuying } from "./services/purchase.ts";
import { wardrobe } from "./services/wardrobe.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});

const PRICE = Price.fromJson({ priceId: "p", count: 30 });

test("whatever happens, a decoration is paid for once, and nobody pays for what they have", () =>
  playOrders((world) => {
    const owned: Record<string, Set<string>> = { 7: new Set(["1"]), 8: new Set() };
    world.answer("/api/v1/decoration/buy", ({ reader, data: { id } }) => {
      if (owned[reader]!.has(id)) world.faults.push(new Error(`${reader} has paid for ${id} twice`));
      owned[reader]!.add(id);
      return {};
    });
    world.answer("/api/v1/decoration/myPendantInfo", ({ reader }) => {
      if (!owned[reader]) throw new Error("请先登录");
      const items = [...owned[reader]].map((id) => ({ id, status: 1 }));
      return { userInfo: { userId: reader }, useInfo: { title: "我的装扮", items } };
    });
    world.answer("/logreport/groupInfo/reportAppLog", () => ({}));
    /** As the shop's own lists, which name all that there is. */
    const load = async () => {
      const learn = forPresentReader((has: ReadonlySet<string | undefined>) =>
        wardrobe.learn(
          "pendant",
          ["1", "2"].map((id) => ({ id, status: has.has(id) ? 1 : 0 })),
        ),
      );
      const { useInfo } = (await api.getMyPendantTab()).data;
      learn(new Set(useInfo?.items.map(({ id }) => id)));
    };
    const tap = async (id: string) => {
      if (!wardrobe.knows("pendant", id)) return load();
      if (isBuying() || isHad(wardrobe.statusOf("pendant", { id, status: 0 }))) return;
      const payer = await whoPays();
      const payment = payer && (await buy(payer, "pendant", id, PRICE));
      if (payment?.outcome === "paid") wardrobe.own("pendant", id);
    };
    return {
      moves: { "taps 1": () => tap("1"), "taps 2": () => tap("2"), "sees the list": load },
      end: () => expect(isBuying()).toBe(false),
    };
  }));
