import { makeAutoObservable, observableRef } from "mobx";
import type { HostStart } from "../../wire/host_start.ts";
import { NoHandlerError, PortLink } from "../../wire/port_link.ts";
import { CallLog } from "./call_log.ts";
import { BridgeError, type Feature, findPath, matchPath } from "./feature.ts";
import { Settings } from "./settings.ts";
import { themes } from "./themes.ts";

const BRIDGE = "com.kostra.hibridge";
const TABS = ["/store", "/bookshelf", "/community", "/welfare", "/my"];

/** One native screen of the app: a container that the module fills, or a screen of the app's own. */
export interface Screen {
  address: string;
  url: string;
  isNative: boolean;
  /** The module's page is at its root, so that the phone's own back swipe may close the container. */
  canSwipe: boolean;
}

const files = import.meta.glob<Feature>("../features/*.ts", { eager: true, import: "default" });

/** The app around the module: its screens, its settings and its answers. */
export class Host {
  readonly settings: Settings;
  readonly log = new CallLog();
  readonly features = Object.values(files);
  /** Bottom first. */
  screens: Screen[] = [];
  /** The module's route paths, as it told them at its start. */
  modulePaths: string[] = [];
  #link?: PortLink;
  #lastAddress = 0;

  constructor(address: URLSearchParams) {
    this.settings = new Settings(address);
    this.screens = [this.#screen(address.get("page") ?? "/_main")];
    makeAutoObservable(this, { settings: false, log: false, features: false, modulePaths: observableRef });
  }

  /** What goes to the module with the port. */
  get start(): HostStart {
    const { platform, theme } = this.settings;
    return { platform, theme: themes[theme], ...this.#pages() };
  }

  get front() {
    return this.screens.at(-1)!;
  }

  /** Answers the module on a new port. */
  connect(port: MessagePort) {
    const link = new PortLink();
    const table: Record<string, Record<string, (data: any, host: Host, signal: AbortSignal) => unknown>> = {};
    for (const { channels = {} } of this.features)
      for (const [channel, methods] of Object.entries(channels)) Object.assign((table[channel] ??= {}), methods);
    for (const [channel, methods] of Object.entries(table))
      link.handle(channel, (method, data, signal) => {
        const answer = methods[method];
        if (!answer) throw new NoHandlerError(`${channel} ${method}`);
        return answer(data, this, signal);
      });
    link.handle(BRIDGE, (_method, { url }) => this.#answerPath(url));
    this.#link = link;
    link.connect(this.log.tap(port));
  }

  call(channel: string, method: string, data?: unknown) {
    return this.#link?.call(channel, method, data);
  }

  /** Calls a path that the module has registered. The answer is the result's data. */
  async callPath(url: string) {
    const text: string = await this.call(BRIDGE, "invoke", { url });
    const { code, msg, data } = JSON.parse(new URLSearchParams(text.split("?")[1]).get("result")!);
    if (code !== 0) throw new BridgeError(code, msg);
    return data;
  }

  sendEvent(name: string, parameters: Record<string, string> = {}) {
    return this.callPath(`/_event/${name}?${new URLSearchParams(parameters)}`);
  }

  /** Opens a URL as the app does: a tab, a container for a page of the module, or a native screen. */
  open(url: string) {
    const path = url.split("?")[0]!;
    if (TABS.includes(path)) return this.#openTab(url);
    const isNative = !this.modulePaths.some((pattern) => matchPath(pattern, path));
    this.screens.push(this.#screen(url, isNative));
    return this.#tellPages();
  }

  /** Closes the container with this address, or the front screen. */
  close(address = this.front.address) {
    this.screens = this.screens.filter((screen) => screen.address !== address);
    if (!this.screens.length) this.screens = [this.#screen("/_main")];
    return this.#tellPages();
  }

  /** Logs someone in or out. */
  async logIn(user: Settings["user"]) {
    if (user === this.settings.user) return;
    this.settings.set({ user });
    await this.sendEvent(user === "guest" ? "logout" : "login");
  }

  /** The phone's back button. */
  async back() {
    const isPopped = !this.front.isNative && (await this.call("page_stack", "popPage", { query: {} }))?.result;
    if (!isPopped && this.screens.length > 1) await this.close();
  }

  async #openTab(url: string) {
    const main = this.screens.find((screen) => screen.url.split("?")[0] === "/_main");
    if (main) {
      this.screens = [main];
      await this.#tellPages();
      await this.sendEvent("PopToRoot", { url });
    } else {
      const tab = new URL(url, location.href);
      tab.searchParams.set("needPopToRoot", "false");
      this.screens = [this.#screen(`/_main?${new URLSearchParams({ url: tab.pathname + tab.search })}`)];
      await this.#tellPages();
    }
  }

  async #answerPath(url: string) {
    const paths = Object.assign({}, ...this.features.map((feature) => feature.paths));
    const found = findPath<NonNullable<Feature["paths"]>[string]>(paths, url);
    if (!found) return { code: -404, msg: `Url "${url}" not found`, data: null };
    try {
      return { code: 0, msg: null, data: (await found.entry(found.parameters, this)) ?? null };
    } catch (error) {
      if (error instanceof BridgeError) return { code: error.code, msg: error.message, data: null };
      throw error;
    }
  }

  #screen(url: string, isNative = false): Screen {
    return { address: `c${++this.#lastAddress}`, url, isNative, canSwipe: true };
  }

  #pages() {
    const pages = this.screens.filter((screen) => !screen.isNative).map(({ url, address }) => `${url}?addr=${address}`);
    return { pages, current: pages.at(-1)! };
  }

  #tellPages() {
    return this.call("page_stack", "setPages", { query: this.#pages() });
  }
}
