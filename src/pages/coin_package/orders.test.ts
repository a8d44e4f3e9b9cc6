/*
 * Plays random orders of loading, ticking, buying, restarting and running out against a pretended
 * server and app. The server's side keeps its own books per reader and records a fault when
 * something is sold that wasn't shown or is paid for twice. Store, offer and orderPackage are the
 * real ones, and only the messages and dialogs are replaced. The first import puts a database in
 * memory in place of the browser's, and has to run before code that opens one.
 */
import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { newPayments, restartPayments } from "#core/test_orders/payments.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { device } from "#platform/device.ts";
import { orderPackage } from "./components/buy_package.tsx";
import { coinPackage, packageStore } from "./services/package_store.ts";

vi.spyOn(Toast, "show").mockImplementation(() => {});
// The sheet answers as if the reader had agreed, and the dialogs below as if they were closed
// without a choice.
vi.spyOn(Modal, "bottomSheet").mockResolvedValue(true);
vi.spyOn(Modal, "dialog").mockResolvedValue(undefined);

const WAYS = ["card", "auto", "firstAuto"];
/**
 * Every product carries its own id, so a payment shows which one was sold; the price makes each of
 * them count as priced.
 */
const month = Object.fromEntries(WAYS.map((id) => [id, { id, price: "10" }]));

test("the package is sold at the price that shows, with a contract only where one is ticked, and never twice", () =>
  playOrders((world) => {
    let payments = newPayments();
    const restart = () => {
      payments = restartPayments();
    };
    device.isAndroid = !world.dice.below(2);
    const members: Record<string, Record<string, number>> = {};
    // A reader gets a fresh entry at the first question about them: never bought, first price
    // open, no contract.
    const memberOf = (reader: string) => (members[reader] ??= { status: 0, isFirst: 1, contractStatus: 0, months: 0 });
    /** What the button said at the tap, and who has paid without having been told since. */
    let wanted = { reader: "", what: "" };
    // True from a payment until the index next answers for that reader.
    const isUntold: Record<string, boolean> = {};
    world.answer("/api/v1/welfareMemberShip/index", ({ reader }) => {
      isUntold[reader] = false;
      return {
        memberInfo: { ...memberOf(reader) },
        productInfo: { month },
        statusInfo: { memberEndTime: String(memberOf(reader).months) },
        levelInfo: { signedItems: [], unsignedItems: [] },
      };
    });
    world.answer("member.benefit.conflist", () => WAYS.map((productId) => ({ productId })));
    world.answer("member.benefit.hasLostOrders", () => false);
    world.answer("member.benefit.retryLostOrders", () => true);
    for (const method of ["member.benefit.monthpay", "member.benefit.monthpay.contract"])
      world.answer(method, ({ reader, data }) => {
        // The two methods differ in the contract, and the suffix carries that into the comparison:
        // firstAuto with a contract becomes "firstAuto and ever".
        const isContract = method.endsWith("contract");
        const sold = `${data.productId}${isContract ? " and ever" : ""}`;
        // Stands before the books are touched, so a refused call neither pays nor counts as a
        // fault.
        if (reader !== wanted.reader) throw new Error("Somebody else has logged in since."); // whom the app asks
        if (sold !== wanted.what) world.faults.push(new Error(`${reader} wanted ${wanted.what}, not ${sold}`));
        // Paying again is a fault while the package runs, and also while the last payment hasn't
        // been told.
        if (isUntold[reader] || memberOf(reader).status === 1) world.faults.push(new Error(`${reader} has paid twice`));
        isUntold[reader] = true;
        // The count is served as the end time, which coinPackage.has compares as its second
        // number: a first payment moves it from [0, 0] to [1, 1], a later renewal from [0, 1] to
        // [1, 2].
        memberOf(reader).months!++;
        Object.assign(memberOf(reader), { status: 1, isFirst: 0, contractStatus: isContract ? 1 : 0 });
      });
    packageStore.set({ info: undefined, autoRenew: true });
    const taps = new OneAtATime(); // as the button has it
    const buy = async () => {
      const { info, offer } = packageStore;
      // Nothing has been shown yet, so this tap loads and buys nothing.
      if (!info || !offer) return packageStore.load();
      if (info.memberInfo.status === 1) return;
      // Fixed from the offer at the tap. It becomes the wanted one inside the callback, when the
      // order is really made, so a sale that never orders leaves the last wish alone.
      const what = `${offer.product.id}${offer.withContract ? " and ever" : ""}`;
      const { reader, page } = world;
      await payments.sell(page, coinPackage, () => {
        wanted = { reader, what };
        return orderPackage(page, offer);
      });
    };
    return {
      restart,
      moves: {
        "sees the page": () => packageStore.load(),
        "ticks the box": () => taps.isRunning || packageStore.set({ autoRenew: !packageStore.autoRenew }),
        buys: () => taps.run(buy),
        "buys at once": () => taps.run(buy),
        "lets it run out": () => {
          const member = memberOf(world.reader);
          // A package can run out only after the index has answered, so every payment is reported
          // as running at least once.
          if (!isUntold[world.reader] && member.status === 1) member.status = 2;
        },
      },
      async end() {
        await payments.follow(coinPackage);
        // A purchase still standing is taken up once more with an order that pays nothing; after
        // that none may be left.
        if (payments.standingOf(coinPackage)) await payments.sell(world.page, coinPackage, async () => undefined);
        expect(payments.standingOf(coinPackage)).toBeUndefined();
      },
    };
  }));
