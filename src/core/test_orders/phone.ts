import { pathOf, queryOf } from "#packages/kt_foundation/url.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { Route } from "#toolkit/route.ts";
import { type Connectivity, NETWORK_CHANNEL } from "#wire/connectivity.ts";
import { HTTP_CHANNEL, type WireRequest } from "#wire/http.ts";
import type { PortLink } from "#wire/port_link.ts";
import { GUEST, Refusal, type World } from "./world.ts";

const SERVICE = "https://preappapi.velt.example";
const BRIDGE = "com.kostra.hibridge";

/** The app around the module: its native screens, who is logged in, and the way to the service. */
export class Phone {
  /** Until then nothing reaches the app. */
  #busyUntil = 0;
  #isOnline = true;
  #login?: Promise<boolean>;
  readonly #navigator = new Navigator();

  constructor(
    readonly world: World,
    readonly link: PortLink,
  ) {
    link.handle("zq_data", (method) => {
      if (method === "getBaseUrl") return SERVICE;
      return method === "getKtguid" ? world.reader : "1";
    });
    link.handle("app.channel", (method, data) => {
      if (method === "login.isLogin") return world.reader !== GUEST;
      return method.startsWith("login.") ? this.#logIn() : this.#answer(method, data);
    });
    link.handle(BRIDGE, async (_method, { url }: { url: string }) => {
      try {
        return { code: 0, data: await this.#answer(pathOf(url), queryOf(url)) };
      } catch ({ message }: any) {
        return { code: 1, msg: message };
      }
    });
    link.handle(HTTP_CHANNEL, (_method, request: WireRequest) => this.#send(request));
    for (const channel of ["zq_navigator", "page_stack"]) link.handle(channel, () => {}); // its other screens don't matter
    world.answer("/api/v1/statistic/reportDevice", () => ({})); // asked for any request of which the app is silent
    this.openPage();
  }

  /** How long the next messages take. */
  get delay() {
    return this.world.dice.below(this.world.pace);
  }

  get delayToApp() {
    return Math.max(this.delay, this.#busyUntil - Date.now());
  }

  /** How often the module hears the app's next message. */
  get times() {
    return this.world.isCalm || this.world.dice.below(50) ? 1 : 2;
  }

  /** The app does or refuses what the feature has told of, or stays silent. It agrees to all else. */
  #answer(what: string, data: unknown) {
    const { world } = this;
    if (!world.knows(what)) return;
    return world.meet(what, { reader: world.reader, data }).catch((error) => {
      if (error instanceof Refusal) throw error;
      return new Promise(() => {});
    });
  }

  async #send({ method, url, headers, body }: WireRequest) {
    const answer = (envelope: object) => {
      const { buffer } = new TextEncoder().encode(JSON.stringify(envelope));
      return { status: 200, headers: [], body: buffer };
    };
    const reader = /ktguid=(\d+)/.exec(headers.cookie ?? "")?.[1] ?? GUEST;
    const data = body ? JSON.parse(new TextDecoder().decode(body)) : queryOf(url);
    if (!this.#isOnline) throw new Error("There is no network.");
    if (method === "POST" && reader === GUEST) return answer({ code: -100, msg: "请先登录" });
    try {
      const asked = { reader, data, method, query: queryOf(url) };
      const found = await this.world.meet(new URL(url).pathname, asked);
      if (!(found instanceof Response)) return answer({ code: 0, data: found });
      return { status: found.status, headers: [], body: await found.arrayBuffer() };
    } catch (error) {
      if (error instanceof Refusal) return answer({ code: -1, msg: error.message });
      throw error;
    }
  }

  async #logIn() {
    const { world } = this;
    if (world.reader !== GUEST) return true;
    this.#login ??= this.#showLogin().finally(() => {
      this.#login = undefined;
    });
    const isIn = await this.#login;
    return isIn || world.isCalm || world.dice.below(2) ? isIn : new Promise(() => {}); // some apps never tell who has left it
  }

  /** A guest may leave it again. Who logs in may be asked for more, such as a phone number, when that is known already. */
  #showLogin() {
    const { world } = this;
    return this.world.cover(async () => {
      await world.wait(5000);
      if (!world.dice.below(4)) return false;
      await this.change(world.dice.one(world.readers));
      await world.wait(world.dice.one([1, 3000]));
      return true;
    });
  }

  /** Somebody logs in, or out. The app may tell of it a little later. */
  change(reader: string) {
    return this.world.cover(async () => {
      this.world.tell(reader === GUEST ? "logs out" : `${reader} logs in`);
      this.world.reader = reader;
      await this.world.wait(1000);
      await this.link.call(BRIDGE, "invoke", { url: `/_event/${reader === GUEST ? "logout" : "login"}` });
    });
  }

  /** The reader leaves the page for another one. */
  openPage() {
    this.world.page = this.world.open?.() ?? this.#openEmpty();
  }

  #openEmpty() {
    const open = () => new Route(this.#navigator, { content: null }, () => {});
    this.world.page?.close();
    this.#navigator.routes = [this.#navigator.routes[0] ?? open(), open()];
    return this.#navigator.top!.context;
  }

  async #loseNetwork() {
    const tell = (kind: Connectivity) => {
      this.#isOnline = kind !== "none";
      return this.link.call(NETWORK_CHANNEL, "change", kind);
    };
    await tell("none");
    await this.world.wait(5000);
    await tell("wifi");
  }

  /** One of the things that come in between. Each passes by itself. */
  async disturb() {
    const { world } = this;
    const change = ["another reader", () => this.change(world.dice.one([GUEST, ...world.readers]))] as const;
    const [name, happen] = world.dice.one([
      ...[change, change, change],
      ["the same reader, named again", () => this.change(world.reader)],
      ["another page", () => this.openPage()],
      ["no network for a while", () => this.#loseNetwork()],
      ["the app goes to the back for a while", () => world.showAppScreen(() => world.wait(5000))],
      ["the app is busy for a while", () => (this.#busyUntil = Date.now() + world.dice.below(15_000))],
    ] as const);
    world.tell(name);
    await happen();
  }
}
