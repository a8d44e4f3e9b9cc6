import type { Browser, CDPSession, Frame, Page } from "playwright-core";
import type { Host } from "../host/page/host.ts";
import { drag, type Point, tap } from "./finger.ts";
import { median } from "./measure.ts";

const SCREEN = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 3, hasTouch: true, isMobile: true };

/** After this time nothing moves any more, in milliseconds. */
const STILLNESS = 400;

/** Some of what stands on a page comes by itself a little later, in milliseconds. */
const LATECOMERS = 1500;

const PRESSES = 15;
/** The first ones also load code. */
const WARM_UP = 5;

/** Where the built bundles are served, each in the development host. */
export interface Addresses {
  module: string;
  /** The benchmark's own page, `bench/page/`. */
  ownPage: string;
}

/** A phone that runs the built module in the development host; its processor is slow once a page is open. */
export class Phone {
  /** The frame of the module, or of the benchmark's page. */
  frame!: Frame;

  private constructor(
    readonly page: Page,
    readonly browser: CDPSession,
    readonly addresses: Addresses,
    readonly slowdown: number,
  ) {}

  static async create(browser: Browser, addresses: Addresses, slowdown: number) {
    const page = await (await browser.newContext(SCREEN)).newPage();
    await page.addInitScript('localStorage["velt.log"] = ""'); // readers have no log
    return new Phone(page, await page.context().newCDPSession(page), addresses, slowdown);
  }

  /** Opens a page of the module, such as "/rank?bookType=1", and waits until it takes taps for what they are. */
  async open(page: string, settings: Record<string, string> = {}) {
    const address = `${this.addresses.module}/?${new URLSearchParams({ bare: "1", page, ...settings })}`;
    await this.#goTo(address, () => document.querySelector("#root > *"));
    await this.page.waitForTimeout(STILLNESS);
  }

  /** Opens the book store, and waits until it has all it shows. */
  async openStore() {
    await this.open("/_main");
    await this.frame.waitForSelector("[role=tabpanel] img:visible");
    await this.page.waitForTimeout(LATECOMERS);
  }

  openOwnPage() {
    return this.#goTo(`${this.addresses.ownPage}/?bare=1`, () => "run" in self);
  }

  /** Calls a function of the benchmark's page: `run("requests", "sendBare", 200)` for `bench/page/requests.ts`. */
  async run<T>(file: string, name: string, ...values: unknown[]): Promise<T> {
    if (!this.page.url().startsWith(this.addresses.ownPage)) {
      await this.openOwnPage();
    }
    return this.frame.evaluate(([file, name, values]) => self.run(file, name, values), [file, name, values] as const);
  }

  async #goTo(address: string, isReady: () => unknown) {
    await this.slowDown(1);
    await this.page.goto(address);
    this.frame = (await (await this.page.waitForSelector("iframe")).contentFrame())!;
    await this.frame.waitForFunction(isReady);
    await this.slowDown();
  }

  slowDown(rate = this.slowdown) {
    return this.browser.send("Emulation.setCPUThrottlingRate", { rate });
  }

  /** Runs a function on the host: `phone.host((host) => host.open("/my"))`. */
  host<T>(run: (host: Host) => T) {
    return this.page.evaluate(`(${run})(host)`) as Promise<Awaited<T>>;
  }

  /** The phone's back button closes what is on top. */
  async back() {
    await this.host((host) => host.back());
    await this.page.waitForTimeout(STILLNESS);
  }

  /** Taps the first control that this selector finds. */
  async tap(selector: string) {
    const { x, y, width, height } = (await this.frame.locator(selector).first().boundingBox())!;
    await tap(this.browser, { x: x + width / 2, y: y + height / 2 });
  }

  drag(from: Point, to: Point) {
    return drag(this.browser, from, to);
  }

  /** How long a press of a key takes until the benchmark's page shows it, with pauses of so many milliseconds between. */
  async keyTime(pause = 0) {
    const times: number[] = [];
    for (let i = 0; i < PRESSES; i++) {
      await this.run("keys", "awaitKey");
      await this.page.keyboard.press("a");
      times.push(await this.run<number>("keys", "keyTime"));
      await this.page.waitForTimeout(pause);
    }
    return median(times.slice(WARM_UP));
  }

  /** Megabytes of script memory in use. The host's own share is in it. */
  async memory() {
    await this.host((host) => host.log.clear());
    await this.browser.send("HeapProfiler.collectGarbage");
    const { usedSize } = await this.browser.send("Runtime.getHeapUsage");
    return usedSize / 1e6;
  }

  close() {
    return this.page.context().close();
  }
}
