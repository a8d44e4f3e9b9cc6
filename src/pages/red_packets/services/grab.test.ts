import { expect, test, vi } from "vitest";
import { Application } from "#core/application.ts";
import { Toast } from "#core/modal/toast.tsx";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { GUEST } from "#core/test_orders/world.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { grab } from "./grab.ts";
import { Redpacket } from "./models.ts";
import { refreshStatus } from "./packet_store.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});

test("whatever happens, a share is taken once, for the one who has tapped and is still there", () =>
  playOrders((world) => {
    // Both hold keys of reader and packet id, as in "7 plain": what was tapped for, and what the
    // service gave.
    const [wanted, taken] = [new Set<string>(), new Set<string>()];
    Application.bookShelf = {
      read: async () => {},
      addBookByBookId: async () => {
        // The second of waiting leaves room for other events between the tap and the request for a
        // share.
        await world.wait(1000);
        return new HiBridgeResult();
      },
    };
    world.answer("/redpacket/sliderVarify", () => ({ ticket: "moved", randstr: "" }));
    world.answer("/api/v1/hongBao/useHongBao", ({ reader, data: { hongBaoId, riskParam } }) => {
      // Comes before anything is recorded: without the slider's answer no share is taken, and
      // `grab` has to ask again with `riskParam`.
      if (hongBaoId === "risky" && !riskParam) return { grabStatus: 2, riskResult: { banId: 2 } };
      if (taken.has(`${reader} ${hongBaoId}`)) return { grabStatus: 0 };
      taken.add(`${reader} ${hongBaoId}`);
      world.books.do(reader, hongBaoId);
      return { grabStatus: 1 };
    });
    world.answer("/api/v1/hongBao/getHongBaoById", ({ reader, data }) => ({
      realStatus: taken.has(`${reader} ${data.hongBaoId}`) ? 1 : 0,
    }));
    const tap = async (hongBaoId: string) => {
      const packet = Redpacket.fromJson({ hongBaoId, bookId: "1", userInfo: {} });
      await refreshStatus(packet); // as its row does before it opens
      const { reader, page } = world;
      const share = `${reader} ${hongBaoId}`;
      // Tapping again for the same share must not raise the number wanted, as the service gives it
      // once.
      if (!wanted.has(share)) world.books.want(reader, hongBaoId);
      wanted.add(share);
      const isGrabbed = await grab(page, packet);
      if (reader !== GUEST && (isGrabbed || world.isCalm)) expect(taken).toContain(share); // a guest may log in on the way
    };
    return {
      moves: { "taps one": () => tap("plain"), "taps one with a slider": () => tap("risky") },
      async end() {
        // Takes back the wish for each share that never came, such as when the reader left before
        // the request.
        for (const share of wanted)
          if (!taken.has(share)) world.books.want(...(share.split(" ") as [string, string]), -1);
      },
    };
  }));
