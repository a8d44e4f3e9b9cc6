/*
 * Joins the page stack to the host over one channel, in both directions. `serve` installs the
 * handler for incoming commands, which passes `query` on to `#carryOut`; there the fields go
 * through the small readers above the class before the stack is changed. The other methods send to
 * the host or ask it, and reuse those readers for its answers. A value that a reader refuses
 * throws a TypeError, whereas an unknown method or lifecycle state only warns and is answered with
 * 0.
 */
import { MethodChannel } from "#packages/method_channel/method_channel.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { followHost } from "#toolkit/lifecycle.ts";
import type { PageContainerInfo, PageStack } from "./page_stack.ts";

interface OverlayConfig {
  hidden: 0 | 1;
  alpha: number;
  animation: 0 | 1;
}

/**
 * Typed as unknown so that `has` takes whatever the host sent. The match is exact: "Paused" is
 * refused.
 */
const LIFECYCLE_STATES = new Set<unknown>(["resumed", "inactive", "paused", "detached"]);

function text(value: unknown, name: string) {
  if (typeof value !== "string") throw new TypeError(`${name} must be a text.`);
  return value;
}

/**
 * One item that is no string fails the whole list; an empty list passes.
 */
function texts(value: unknown, name: string) {
  if (!Array.isArray(value)) throw new TypeError(`${name} must be a list.`);
  return value.map((item) => text(item, name));
}

function picture(value: unknown) {
  // Only undefined stands for no picture; null runs on to the TypeError.
  if (value === undefined) return null;
  if (value instanceof ArrayBuffer) return new Uint8Array(value); // from native apps
  if (value instanceof Uint8Array) return value as Uint8Array<ArrayBuffer>;
  throw new TypeError("The answer must be bytes.");
}

function insets(value: any): PageContainerInfo {
  // A missing value becomes an empty object, so it fails the number check below with the same
  // message.
  const { left, top, right, bottom } = value ?? {};
  if (![left, top, right, bottom].every(Number.isFinite)) throw new TypeError("The insets must be numbers.");
  return { left, top, right, bottom };
}

/** The module's end of the channel over which the host orders its containers. */
class StackExchange {
  readonly #channel = new MethodChannel("page_stack");

  /** Carries out the host's commands, each one completely before it is answered. */
  serve(stack: PageStack) {
    this.#channel.handle((method, data) => {
      ZqLogger.debug(`page_stack call: ${method}`);
      // The second test is for null, whose typeof is "object" too.
      if (typeof data !== "object" || !data) throw new TypeError("The arguments must be a map.");
      return this.#carryOut(stack, method, data.query);
    });
  }

  #carryOut(stack: PageStack, method: string, query: any) {
    switch (method) {
      case "pageExists":
        return { exist: stack.exist(query?.addr) };
      case "setPages":
        // Both arguments are read before `update` runs, so a bad `current` leaves the stack as it
        // was.
        stack.update(texts(query?.pages, "pages"), text(query?.current, "current"));
        return 0;
      case "containerInfoUpdate":
        // Without a query nothing happens and the answer is still 0; with one, target and all four
        // insets must be there.
        if (query) stack.updateInfo(text(query.target, "target"), insets(query.info));
        return 0;
      case "popPage":
        return { result: stack.popPage() };
      case "pageHistory":
        return stack.history(query?.current);
      case "pageEvent":
        if (query) stack.pageEvent(text(query.addr, "addr"), text(query.event, "event"), query.query);
        return { result: 0 };
      case "resetPanGesture":
        stack.resetPanGesture();
        return { result: 0 };
      case "updateLifecycle":
        if (LIFECYCLE_STATES.has(query?.lifecycle)) followHost(query.lifecycle);
        else console.warn('velt: updateLifecycle brought no state: it takes { query: { lifecycle: "paused" } }');
        return 0;
      default:
        console.warn(`velt: page_stack knows no "${method}"`);
        return 0;
    }
  }

  /** Turns a container's native back-swipe on or off. */
  enableNativePan(addr: string, enable: boolean) {
    void this.#channel.invoke("enablePanNavigation", { addr, enable });
  }

  /** Asks the host to close a container. */
  popNative(addr: string, needsAnimation = true) {
    // Unlike the calls marked `void`, this hands its promise to the caller, who can wait for the
    // host or handle a failure.
    return this.#channel.invoke("popNative", { addr, needsAnimation });
  }

  /** A picture of these native overlays as they are now. */
  overlayTexture(addr: string, names: string[]) {
    return this.#channel.ask("currentOverlayTexture", { read: picture }, { addr, names });
  }

  configOverlays(addr: string, configs: Record<string, OverlayConfig>) {
    void this.#channel.invoke("configOverlays", { addr, configs });
  }

  getOverlayNames(addr: string) {
    return this.#channel.ask("overlayNames", { read: (names) => texts(names, "The answer") }, { addr });
  }
}

export const stackExchange = new StackExchange();
