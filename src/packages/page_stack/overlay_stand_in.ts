import type { Route } from "#toolkit/route.ts";
import type { NativeOverlayConfig, PSRouteObserver } from "./route_observer.ts";
import { stackExchange } from "./stack_exchange.ts";

/** The picture is on the screen by then, and the real overlays may go unseen. */
const HIDE_DELAY = 100;

const wireForm = ({ name, isHidden }: NativeOverlayConfig) =>
  [name, { hidden: isHidden ? 1 : 0, alpha: isHidden ? 0 : 1, animation: 1 }] as const;

type Picture = Uint8Array<ArrayBuffer> | null;

/** Hides native overlays of a page while another one covers it, and shows a picture in their place. */
export class OverlayStandIn {
  #picture: Picture = null;
  #isHiding = false;
  #timer?: ReturnType<typeof setTimeout>;

  constructor(
    readonly observer: PSRouteObserver,
    readonly shortNames: readonly string[],
    readonly show: (picture: Picture) => void,
  ) {}

  async follow(page: Route) {
    const names = await this.#findNames();
    if (!names.length) return;
    this.observer.registerAutoPushHiding(page, names, this.#configure);
    await this.#takePicture(names);
  }

  /** Takes the picture anew: the overlays may look otherwise by now. */
  async refresh() {
    await this.#takePicture(await this.#findNames());
  }

  /** The full names end in "-" and the short one. */
  async #findNames() {
    const names = await stackExchange.getOverlayNames(this.observer.address);
    return names.filter((name) => this.shortNames.includes(name.slice(name.lastIndexOf("-") + 1)));
  }

  async #takePicture(names: string[]) {
    if (names.length) this.#picture = await stackExchange.overlayTexture(this.observer.address, names);
  }

  #configure = (configs: NativeOverlayConfig[], isHiding: boolean) => {
    this.#isHiding = isHiding;
    void this.#draw();
    const send = () => stackExchange.configOverlays(this.observer.address, Object.fromEntries(configs.map(wireForm)));
    clearTimeout(this.#timer);
    if (isHiding) this.#timer = setTimeout(send, HIDE_DELAY);
    else send();
  };

  async #draw() {
    if (this.#isHiding && !this.#picture) await this.refresh();
    this.show(this.#isHiding ? this.#picture : null);
  }
}
