import { expect, vi } from "vitest";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import type { Sale } from "#core/pay/sale.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { Refusal, type World } from "#core/test_orders/world.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { device } from "#platform/device.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { nameOf, Screen } from "./screen.tsx";
import { askService } from "./service.ts";
import { Till } from "./till.ts";

/** A page that sells something. */
export interface Shop {
  url: string;
  /** More than the usual few, where most orders sell nothing. */
  orders?: number;
  /** What it sells, by its name on the phone. */
  sale: (what: string) => Sale;
  /** What readers write, by the hint in the empty field. */
  fields?: Record<string, string>;
  /** The names of the buttons that pay, */
  button: RegExp;
  /** and of those that lead there. */
  way?: RegExp;
  /** What the button sells just now, as the till names it. Nothing where it only leads to the shop. */
  choice: () => string | undefined;
  /** What readers are told once it is theirs: a toast, or the name of a dialog. */
  success: RegExp;
  /** Has the app or the service take payments. */
  open: (till: Till, world: World) => void;
}

/** What else is sold for coins, on pages to which this one leads: the till knows nothing of it. */
const ELSEWHERE = /buy|gift\/exchange|addHongBao/i;
const showDialog = Modal.dialog;
/** So long whoever comes back waits for a word, in milliseconds. */
const WAITING = 60_000;
/** What the button says of a payment that is still open. */
const REFRESH = /点击刷新/;
/** So long a look takes at most when all goes well, in milliseconds. */
const REFRESHING = 20_000;
let readers = 10_000_000;

/**
 * Taps whatever a page shows, and what it leads to, in random orders: see `playOrders`. The development service answers. Nobody
 * pays for more than they wanted, for anything else than the button said, or without being told what has come of it.
 */
export async function tapPages(shop: Shop, options: Parameters<typeof playOrders>[1]) {
  const screen = new Screen(shop.url, shop.sale);
  await screen.load();
  let sold = 0;
  await playOrders((world, phone) => {
    device.isAndroid = !world.dice.below(2);
    world.readers = [String(++readers), String(++readers)]; // the service has never met them
    world.service = (path, asked) => {
      if (ELSEWHERE.test(path)) throw new Refusal("暂停销售");
      return askService(path, asked);
    };
    world.trouble = world.dice.one([0.1, 0.3, 1]);
    const till = new Till(world);
    shop.open(till, world);

    const hear = (text = "") => void (lifecycle.get() === "resumed" && till.tell(text, shop.success));
    vi.spyOn(Toast, "show").mockImplementation((text) => hear(text));
    vi.spyOn(Toast, "showReportable").mockImplementation((text) => hear(text));
    vi.spyOn(Modal, "dialog").mockImplementation((builder, context, dialog) => {
      hear(dialog?.label);
      return showDialog(builder, context, dialog);
    });

    phone.link.handle("page_stack", (method) => method === "popNative" && screen.close());
    screen.start();
    world.open = () => screen.open();
    phone.openPage();
    const tap = (isWanted: (name: string) => boolean) => {
      if (screen.isEmpty) phone.openPage();
      const buttons = screen.buttons.filter((button) => isWanted(nameOf(button)));
      if (!buttons.length) return false;
      const button = world.dice.one(buttons);
      const name = nameOf(button);
      world.tell(`taps ${name}`);
      till.want(shop.button.test(name) ? shop.choice() : undefined);
      screen.tap(button);
      return true;
    };
    return {
      restart: () => screen.start(),
      moves: {
        "taps something": () => (screen.isElsewhere && world.dice.below(2)) || tap(() => true) || screen.goBack(),
        buys() {
          screen.fill(shop.fields ?? {});
          tap((name) => shop.button.test(name) || REFRESH.test(name) || !!shop.way?.test(name));
        },
      },
      async end() {
        for (const reader of till.unaware) {
          if (world.reader !== reader) await phone.change(reader);
          phone.openPage();
          await wait(WAITING);
        }
        expect(till.unaware, "have paid, and heard nothing of it").toEqual([]);
        phone.openPage();
        await wait(REFRESHING);
        if (tap((name) => REFRESH.test(name))) await wait(REFRESHING);
        expect([screen.names.filter((name) => REFRESH.test(name)), screen.isLocked]).toEqual([[], false]);
        for (const { paid } of till.accounts.values()) sold += paid;
      },
    };
  }, options);
  expect(sold, "sold in all orders").toBeGreaterThan(0);
}
