import { makeAutoObservable, observableRef, when } from "mobx";
import { NETWORK_CHANNEL } from "../../wire/connectivity.ts";
import type {
  AppChannels,
  AppEvents,
  DataOf,
  ModuleChannels,
  ModulePaths,
  Said,
  Texts,
  UrlOf,
} from "../../wire/contract.ts";
import type { HostStart } from "../../wire/host_start.ts";
import { NoHandlerError, PortLink } from "../../wire/port_link.ts";
import type { StatusBarStyle } from "../../wire/status_bar.ts";
import { CallLog } from "./call_log.ts";
import { BridgeError, type Feature, findPath, matchPath } from "./feature.ts";
import { accounts, readSettings, type Settings, writeSetting } from "./settings.ts";
import { slide } from "./slide.ts";
import { themes } from "./themes.ts";

const BRIDGE = "com.kostra.hibridge";
const TABS = ["/store", "/bookshelf", "/community", "/welfare", "/my"];

/** What the phone's bars cover of the web view. */
const SAFE_AREAS = { ios: { top: 47, bottom: 34 }, android: { top: 28, bottom: 0 } };

/** The module's page is a sheet or a dialog that comes and goes by itself, over whatever lies below. */
const isPopup = (url: string) => url.startsWith("/modal");

/** One native screen of the app: a container that the module fills, or a screen of the app's own. */
interface Screen {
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
  /** The module fills the window, without a phone around it. */
  isBare = false;
  /** As the module wants the icons of the phone's bars; until then they suit the theme. */
  statusBar?: StatusBarStyle;
  isStatusBarHidden = false;
  /** Bottom first. */
  screens: Screen[] = [];
  /** The module's route paths, as it told them at its start. */
  modulePaths: string[] = [];
  /** The events that the module has asked for. */
  readonly awaitedEvents = new Set<string>();
  /** What the reader last wore by day and by night. */
  readonly lastThemes = { day: "day", dark: "dark" };
  /** Counts the starts of the module: a new number loads it afresh. */
  starts = 0;
  #link?: PortLink<ModuleChannels, AppChannels>;
  #lastAddress = 0;

  constructor(address: URLSearchParams) {
    this.settings = readSettings(address);
    this.screens = [this.#screen(address.get("page") ?? "/_main")];
    this.#noteTheme();
    makeAutoObservable(this, { settings: false, log: false, features: false, modulePaths: observableRef });
  }

  /** What goes to the module with the port. */
  get start(): HostStart {
    const { platform } = this.settings;
    return {
      platform,
      appVersion: "8.13.0",
      safeArea: this.isBare ? undefined : SAFE_AREAS[platform],
      theme: this.theme,
      ...this.#pages(),
    };
  }

  setStatusBar(icons: StatusBarStyle) {
    this.statusBar = icons;
  }

  hideStatusBar(isHidden: boolean) {
    this.isStatusBarHidden = isHidden;
  }

  get theme() {
    return themes[this.settings.theme]!;
  }

  get account() {
    return accounts[this.settings.user];
  }

  get front() {
    return this.screens.at(-1)!;
  }

  /** The app's own screen that can be seen: the front one, or what shows through the module's pop-up over it. */
  get nativeInSight() {
    const screen = this.screens.findLast(({ url }) => !isPopup(url));
    return screen?.isNative ? screen : undefined;
  }

  /** Answers the module on a new port. */
  connect(port: MessagePort) {
    const link = new PortLink<ModuleChannels, AppChannels>();
    const table: Record<string, Record<string, (data: unknown, host: Host, signal: AbortSignal) => unknown>> = {};
    for (const { channels = {} } of this.features)
      for (const [channel, methods] of Object.entries(channels)) {
        table[channel] ??= {};
        Object.assign(table[channel], methods);
      }
    for (const [channel, methods] of Object.entries(table))
      link.handle(channel as keyof AppChannels, (method, data, signal) => {
        const answer = methods[method];
        if (!answer) throw new NoHandlerError(`${channel} ${method}`);
        return answer(data, this, signal);
      });
    link.handle(BRIDGE, (_method, { url }) => this.#answerPath(url));
    this.#link = link;
    link.connect(this.log.tap(port));
    void this.#tellNetwork();
    if (this.front.isNative) void this.#tellLifecycle();
  }

  async call<Channel extends keyof ModuleChannels, Method extends keyof ModuleChannels[Channel] & string>(
    channel: Channel,
    method: Method,
    data: DataOf<ModuleChannels[Channel], Method>,
  ) {
    return this.#link?.call(channel, method, data);
  }

  /** Calls a path that the module has registered. The answer is the result's data. */
  async callPath(url: UrlOf<ModulePaths>) {
    const text = (await this.call(BRIDGE, "invoke", { url })) ?? "";
    const { code, msg, data } = JSON.parse(new URLSearchParams(text.split("?")[1]).get("result")!);
    if (code !== 0) throw new BridgeError(code, msg);
    return data;
  }

  sendEvent<Event extends keyof AppEvents>(name: Event, ...[parameters]: Said<DataOf<AppEvents, Event>>) {
    return this.callPath(`/_event/${name}?${new URLSearchParams(parameters as Texts | undefined)}`);
  }

  /** Changes a setting, and tells the module as an app would. */
  async change(name: keyof Settings, value: string) {
    if (this.settings[name] === value) return;
    Object.assign(this.settings, { [name]: value });
    writeSetting(name, value);
    if (name === "user") await this.sendEvent(value === "guest" ? "logout" : "login");
    if (name === "theme") this.#noteTheme();
    if (name === "theme") await this.call("theme.channel", "theme.changed", { theme: this.theme });
    if (name === "teen") await this.sendEvent("TeenModeUpdate");
    if (name === "network") await this.#tellNetwork();
    if (name === "platform" || name === "routed") this.starts++;
  }

  /** Opens a URL as the app does: a tab, a container for a page of the module, or a native screen. */
  open(url: string) {
    const path = url.split("?")[0]!;
    if (TABS.includes(path)) return this.#openTab(url);
    const isNative = !this.modulePaths.some((pattern) => matchPath(pattern, path));
    return this.#show([...this.screens, this.#screen(url, isNative)], isPopup(url) ? undefined : "push");
  }

  /** Shows a native screen and waits until it is closed. */
  async ask(url: string) {
    const screen = this.#screen(url, true);
    await this.#show([...this.screens, screen], "push");
    await when(() => !this.screens.some(({ address }) => address === screen.address));
  }

  /** What can be told to the module, by name: each event that it waits for, and what the features add. */
  get news(): NonNullable<Feature["events"]> {
    const events = [...this.awaitedEvents].map((name) => [name, () => this.callPath(`/_event/${name}`)]);
    return Object.assign(Object.fromEntries(events), ...this.features.map((feature) => feature.events));
  }

  /** Closes the screen with this address, or the front one. */
  close(address = this.front.address, isAnimated = true) {
    const left = this.screens.filter((screen) => screen.address !== address);
    if (left.every(({ isNative }) => isNative)) left.unshift(this.#screen("/_main")); // an app is never without
    return this.#show(left, isAnimated ? "pop" : undefined);
  }

  /** The phone's back button. */
  async back() {
    const isPopped = !this.front.isNative && (await this.call("page_stack", "popPage", { query: {} }))?.result;
    if (!isPopped && this.screens.length > 1) await this.close();
  }

  #noteTheme() {
    this.lastThemes[this.theme.isDark ? "dark" : "day"] = this.settings.theme;
    this.statusBar = undefined;
  }

  #tellNetwork() {
    return this.call(NETWORK_CHANNEL, "change", this.settings.network);
  }

  async #openTab(url: string) {
    const main = this.screens.find((screen) => screen.url.split("?")[0] === "/_main");
    if (main) {
      await this.#show([main], "pop");
      return this.sendEvent("PopToRoot", { url });
    }
    const tab = new URL(url, location.href);
    tab.searchParams.set("needPopToRoot", "false");
    return this.#show([this.#screen(`/_main?${new URLSearchParams({ url: tab.pathname + tab.search })}`)], "pop");
  }

  async #answerPath(url: string) {
    const paths = Object.assign({}, ...this.features.map((feature) => feature.paths));
    const found = findPath<(parameters: Texts, host: Host) => unknown>(paths, url);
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

  /** The reader sees the module, or a native screen over it. */
  #tellLifecycle(isCovered = this.front.isNative) {
    const lifecycle = isCovered ? "paused" : "resumed";
    return this.call("page_stack", "updateLifecycle", { query: { lifecycle } });
  }

  #show(screens: Screen[], move?: "push" | "pop") {
    const isChange = screens.at(-1)!.address !== this.front.address;
    const wasCovered = this.front.isNative;
    const isCovered = screens.at(-1)!.isNative; // the reader may be back before the module has answered
    return slide(isChange && !this.isBare ? move : undefined, async () => {
      this.screens = screens;
      await this.call("page_stack", "setPages", { query: this.#pages() });
      if (wasCovered !== isCovered) await this.#tellLifecycle(isCovered);
    });
  }
}
