import "./react_clock.ts";
import { flushSync } from "react-dom";
import { createRoot, type Root } from "react-dom/client";
import { vi } from "vitest";
import { Application } from "#core/application.ts";
import type { Payments } from "#core/pay/payments.ts";
import type { Sale } from "#core/pay/sale.ts";
import { restartPayments } from "#core/test_orders/payments.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { isPage } from "#toolkit/route.ts";
import { routes } from "../routes.tsx";
import { createPageStack, ZqApp } from "../zq_app.tsx";
import { createRouter } from "../zq_router.ts";

/** The payments of the module as it was last started. */
const latest = vi.hoisted(() => ({}) as { payments?: Payments });
vi.mock("#core/pay/payments.ts", async (load) => {
  const all = await load<typeof import("#core/pay/payments.ts")>();
  return Object.defineProperty({ ...all }, "payments", { get: () => latest.payments ?? all.payments });
});

vi.stubGlobal("CSSTransition", class {});
HTMLElement.prototype.getAnimations = () => [];
HTMLElement.prototype.showPopover = () => {};
const registering = vi.spyOn(ZqNavigator, "registPaths").mockReturnValue(); // no app answers yet
Application.router = createRouter(routes, (page) => page);
registering.mockRestore();
Application.bookShelf = { addBookByBookId: async () => new HiBridgeResult(), read: async () => {} };

/** After its start the module looks after earlier payments, in milliseconds. */
const LATER = 5000;

let containers = 0;
let root: Root | undefined;

const isInReach = (button: Element) => !button.closest("[hidden], .hidden, [inert], [aria-hidden=true]");

export const nameOf = (button: Element) => button.getAttribute("aria-label") ?? button.textContent;

const write = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")!.set!;

/** The whole module on a phone's screen, with one page and whatever that opens. */
export class Screen {
  #stack = createPageStack();

  constructor(
    readonly url: string,
    readonly findSale: (what: string) => Sale,
  ) {}

  /** Starts the module anew. */
  start() {
    this.close(); // what was under way there opens and pays nothing more
    this.#stack = createPageStack();
    this.#draw();
    const payments = restartPayments();
    latest.payments = payments;
    const resume = () => latest.payments === payments && payments.resume(async (what) => this.findSale(what));
    setTimeout(resume, LATER);
  }

  #draw() {
    root?.unmount();
    root = createRoot(document.body);
    root.render(<ZqApp stack={this.#stack} />);
  }

  open() {
    const address = `c${++containers}`;
    this.#stack.update([`${this.url}?addr=${address}`], address);
    return this.#stack.containers.get(address)!.navigator.top!.context;
  }

  close() {
    this.#stack.update([], "");
  }

  get isEmpty() {
    return !this.#stack.containers.size;
  }

  /** Another page has opened over the first one. */
  get isElsewhere() {
    return [...this.#stack.containers.values()].some(({ navigator }) => navigator.routes.filter(isPage).length > 1);
  }

  /** The phone's own way back. */
  goBack() {
    this.#stack.popPage();
  }

  /** What stands on the buttons, also on those that are off. */
  get names() {
    return [...document.querySelectorAll("button")].filter(isInReach).map(nameOf);
  }

  /** Nobody can choose what to pay for. */
  get isLocked() {
    return latest.payments?.isChosen;
  }

  get buttons() {
    const covered = [...document.querySelectorAll(".body > [alt=加载中]")].map(
      (cover) => cover.parentElement!.parentElement!,
    );
    const isCovered = (button: Element) => covered.some((page) => page.contains(button));
    const all = [...document.querySelectorAll("button:not([disabled])")];
    return all.filter((button) => isInReach(button) && !isCovered(button));
  }

  /** Each button has its own place, as taps on the same spot may count as one. */
  tap(button: Element) {
    const clientX = 50 * this.buttons.indexOf(button);
    button.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, detail: 1, clientX }));
  }

  /** Writes into fields, by the hints that stand in them. */
  fill(texts: Record<string, string>) {
    for (const input of document.querySelectorAll("input")) {
      const text = texts[input.placeholder.trim()];
      if (!text || !isInReach(input)) continue;
      write.call(input, text); // past React, which sees it by the event
      input.dispatchEvent(new Event("input", { bubbles: true }));
    }
  }

  /** Loads the page's code ahead: no clock of an order waits for that. */
  async load() {
    vi.useRealTimers();
    this.open();
    flushSync(() => this.#draw());
    root?.unmount();
    root = undefined;
    await vi.dynamicImportSettled();
  }
}
