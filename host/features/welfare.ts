/*
 * Completes welfare tasks that happen outside the module: the progress goes to the service, then
 * the module hears of it if it listens. The login paths share one handler, which judges by the
 * reader's setting whether the login worked.
 */
import { BridgeError, type Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

/** Tells the service, and then the module that its tasks have come further. */
async function change(host: Host, path: string, body: object = {}) {
  await fetch(path, { method: "POST", headers: { "content-type": "application/json" }, body: JSON.stringify(body) });
  // Sent only after the service has answered, so a module that asks again on this event does not
  // overtake the change. If nobody listens, the result is false.
  return host.awaitedEvents.has("WelfareTaskUpdate") && host.sendEvent("WelfareTaskUpdate");
}

/**
 * Without an id, `JSON.stringify` leaves the field out and the service gets the user alone.
 */
const finish = (host: Host, id?: string) => change(host, "/dev/welfare/done", { user: host.account.id, id });

async function logIn(_parameters: unknown, host: Host) {
  await host.ask("/login");
  // The result of the login screen is not used here. A reader who was logged in before passes too,
  // even if they just leave the screen.
  if (host.settings.user === "guest") throw new BridgeError(-1, "已取消登录");
}

/** Where welfare tasks are done outside the module. */
export default {
  paths: {
    "/check/remind/open": (_parameters, host) => finish(host, "18"),
    "/wechat/unionId": (_parameters, host) => ({ unionId: `union-${host.account.id}` }),
    "/wechat/open": (_parameters, host) => void host.open("/wechat"),
    "/wechat/own": () => ({ hasWechat: true }),
    "/ios/own": () => ({ hasIos: true }),
    "/QQ/login": logIn,
    "/weixin/login": logIn,
    "/ios/login": logIn,
    "/multiple/login": logIn,
  },
  screens: {
    "/wechat": (_parameters, host) => ({
      title: "微信",
      text: "搜索“墨柚读书”，关注公众号。",
      buttons: {
        关注公众号: async () => {
          // The module is told before the screen closes and the reader gets back to it.
          await finish(host, "17");
          await host.close();
        },
      },
    }),
  },
  events: {
    "Welfare task done": (host) => finish(host),
    "Next day": (host) => change(host, "/dev/welfare/day"),
  },
} satisfies Feature;
