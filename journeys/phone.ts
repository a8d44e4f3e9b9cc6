/// <reference types="vite/client" />
import { type Browser, chromium, type LaunchOptions, type Locator, type Page } from "playwright-core";
import { afterAll, test as base, inject } from "vitest";
import type { Host } from "../host/page/host.ts";
import type { Settings } from "../host/page/settings.ts";
import { serve } from "../host/server/serve.ts";
import { expect } from "./expect.ts";
import { watchNews } from "./glance.ts";
import { becomeSafari17 } from "./safari_17.ts";

declare module "vitest" {
  interface ProvidedContext {
    /** How to launch it. */
    browser: LaunchOptions;
    /** Where the built module and host lie. */
    folders: { module: string; host: string };
  }
}

interface Point {
  x: number;
  y: number;
}

interface Drag {
  from: Point;
  to: Point;
  /** How long the finger takes, in milliseconds. */
  time?: number;
}

/** Whether the host is still telling the module which screen is in front. Nothing where another app stands in its place. */
const IS_TELLING = `self.host?.log.calls.some((call) => call.channel === "page_stack" && !call.isFromModule && call.took === undefined)`;

/** A phone of 390 x 844 that runs the built module in the development host. */
export class Phone {
  /** Uncaught errors that the test has brought about on purpose, by a part of their text. */
  readonly expectedErrors: RegExp[] = [];
  /** What went wrong: the text of each uncaught error, with its stack. */
  readonly #errors = new Map<string, string | undefined>();
  /** What the module has said in the console, such as why a list could not be read. */
  readonly warnings = new Set<string>();

  constructor(
    readonly page: Page,
    readonly address: string,
  ) {
    page.on("pageerror", (error) => this.#errors.set(String(error), error.stack));
    page.on("response", (answer) => {
      const { pathname } = new URL(answer.url());
      if (answer.status() === 404 && pathname.startsWith("/module/")) this.#errors.set(`There is no ${pathname}`, "");
    });
    page.on("console", (line) => {
      if (["error", "warning"].includes(line.type())) this.warnings.add(line.text());
    });
  }

  /** Opens a page of the module, such as "/rank?bookType=1", and waits until something is drawn. */
  async open(page = "/_main", settings: Partial<Settings> = {}) {
    await this.page.goto(`${this.address}/?${new URLSearchParams({ bare: "1", page, ...settings })}`);
    await this.module.locator("#root > *").first().waitFor();
  }

  /** From the next `open` on the browser knows no more than Safari 17.0, the oldest that the module runs in. */
  becomeOld() {
    return becomeSafari17(this.page);
  }

  /** The module's own document. */
  get module() {
    return this.page.frameLocator('iframe[title="Module"]').locator("body");
  }

  /** What a finger can reach: nothing of the tabs and pages that are out of sight but kept. */
  get reachable() {
    return this.module.locator("css=:not([inert] *)");
  }

  /** Taps a control of the module by its label, or else a text, once a reader has seen what is new about it. */
  async tap(target: string | Locator) {
    const view = typeof target === "string" ? await this.#find(target) : target;
    await expect(() => this.page.evaluate(IS_TELLING)).toBeFalsy();
    await view.evaluate((view) => glanceAt(view));
    await view.tap();
  }

  async #find(name: string) {
    const [button, tab, link] = (["button", "tab", "link"] as const).map((role) =>
      this.module.getByRole(role, { name }).and(this.reachable),
    );
    const control = button!.or(tab!).or(link!).first();
    const text = this.module.getByText(name, { exact: true }).and(this.reachable).filter({ visible: true }).first();
    await control.or(text).first().waitFor();
    return (await control.count()) ? control : text;
  }

  /** Taps the screen here, whatever lies there. */
  async tapAt(x: number, y: number) {
    await this.module.evaluate((_, { x, y }) => glanceAt(document.elementFromPoint(x, y)!), { x, y });
    await this.page.touchscreen.tap(x, y);
  }

  /** Waits until this text can be seen. */
  async see(text: string) {
    await this.module.getByText(text).filter({ visible: true }).first().waitFor();
  }

  /** Waits until pages, sheets and lists have stopped moving. */
  async rest() {
    await this.module.evaluate(async ({ ownerDocument }) => {
      // What is out of sight, such as a covered page, stands still in the middle of its movement, and would never end it.
      const isSeen = ({ effect }: Animation) => (effect as KeyframeEffect).target?.checkVisibility?.() ?? true;
      const movements = ownerDocument.getAnimations().filter((it) => it instanceof CSSTransition && isSeen(it));
      await Promise.allSettled(movements.map(({ finished }) => finished));
      await scrollingEnds();
    });
  }

  /** Moves a finger over the screen at rest, as real touches that the browser itself may scroll by. */
  async drag({ from, to, time = 160 }: Drag) {
    await this.rest();
    const browser = await this.page.context().newCDPSession(this.page);
    const touch = (type: "touchStart" | "touchMove" | "touchEnd", touchPoints: Point[]) =>
      browser.send("Input.dispatchTouchEvent", { type, touchPoints });
    const steps = Math.ceil(time / 16);
    await touch("touchStart", [from]);
    for (let step = 1; step <= steps; step++) {
      const part = step / steps;
      await touch("touchMove", [{ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }]);
      await this.page.waitForTimeout(16);
    }
    await touch("touchEnd", []);
    await browser.detach();
    await this.rest();
  }

  /** Holds a finger still on the screen for a long press. */
  async hold({ x, y }: Point, time = 700) {
    const browser = await this.page.context().newCDPSession(this.page);
    await browser.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [{ x, y }] });
    await this.page.waitForTimeout(time);
    await browser.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    await browser.detach();
  }

  /** Types as an input method does: each step takes the place of the one before, and the last one stays. */
  async compose(...steps: string[]) {
    const browser = await this.page.context().newCDPSession(this.page);
    for (const text of steps.slice(0, -1))
      await browser.send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });
    await browser.send("Input.insertText", { text: steps.at(-1)! });
    await browser.detach();
  }

  /** Runs a function on the host: `phone.host((host) => host.open("/my"))`. */
  host<T, Data = undefined>(run: (host: Host, data: Data) => T, data?: Data): Promise<Awaited<T>> {
    const code = `(${run})(host, ${JSON.stringify(data)})`;
    return this.page.evaluate(code) as Promise<Awaited<T>>;
  }

  /** The addresses of the pages that lie on each other in the front container, the shown one last. */
  async pages() {
    const find = (host: Host) => host.call("page_stack", "pageHistory", { query: { current: host.start.current } });
    return (await this.host(find)) ?? [];
  }

  /** Whether the phone has stored something with this text by now. The module finds no more when it is started anew. */
  stores(text: string) {
    return this.module.evaluate(async (_, text) => {
      const heard = <T>(request: IDBRequest<T>) =>
        new Promise<T>((done, fail) => {
          request.onsuccess = () => done(request.result);
          request.onerror = () => fail(request.error);
        });
      const boxes = await heard(indexedDB.open("boxes"));
      const entries = await heard(boxes.transaction("entries").objectStore("entries").getAll());
      boxes.close();
      return JSON.stringify(entries).includes(text);
    }, text);
  }

  /** What the module has asked of the host, newest first: calls whose method or URL holds this text. */
  async asked(text = "") {
    const calls = await this.host((host) =>
      host.log.calls.filter((call) => call.isFromModule).map(({ method, data }) => ({ method, data })),
    );
    return calls.filter(({ method, data }) => `${method} ${data?.url ?? ""}`.includes(text));
  }

  /** The addresses with this text that the service was asked for, the oldest first. */
  async requested(text: string) {
    const { data }: { data: { url: string }[] } = await (await fetch(`${this.address}/dev/requests`)).json();
    return data.map(({ url }) => url).filter((url) => url.includes(text));
  }

  /** From now on the service fails for every address that begins like this one, in the way named. */
  async fail(path: string, kind: "status" | "code" | "slow" | "garbage" | "offline" | "lost") {
    const body = JSON.stringify({ path, kind });
    await fetch(`${this.address}/dev/failure`, {
      method: "POST",
      body,
      headers: { "content-type": "application/json" },
    });
  }

  /** The service works again. */
  async heal() {
    await fetch(`${this.address}/dev/failure`, { method: "DELETE" });
  }

  /** Ends the journey: nothing may have gone wrong that the test did not expect. */
  async close() {
    const hasHost = await this.page.evaluate("'host' in self");
    for (const { data } of hasHost ? await this.asked("exception.unCatch") : [])
      this.#errors.set(data.exception, data.stack);
    await this.page.context().close();
    await this.heal();
    for (const [error] of this.#errors)
      if (this.expectedErrors.some((expected) => expected.test(error))) this.#errors.delete(error);
    expect.now(Object.fromEntries(this.#errors)).toEqual({});
  }
}

declare global {
  /** Stays for the next files, and ends with its worker. */
  var chromiumOfWorker: Browser | undefined;
}

const browser = globalThis.chromiumOfWorker ?? (await chromium.launch(inject("browser")));
globalThis.chromiumOfWorker = browser;
const server = await serve({ ...inject("folders"), port: 0 });
afterAll(() => server.close());

/** A test with a phone in hand. Each test file has a service of its own. */
export const test = base.extend("phone", async ({ task }, { onCleanup }) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });
  context.setDefaultTimeout(20_000);
  await context.addInitScript(watchNews);
  const phone = new Phone(await context.newPage(), `http://127.0.0.1:${server.port}`);
  onCleanup(async () => {
    if (task.result?.state === "fail") {
      await phone.page.screenshot({ path: `dist-failures/${task.name}.png` });
      if (phone.warnings.size) console.error(`The module said:\n${[...phone.warnings].join("\n")}`);
    }
    await phone.close();
  });
  return phone;
});

export { expect };
