import { BridgeError, type Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

export const post = (path: string, body: object) =>
  fetch(path, { method: "POST", headers: { "content-type": "application/json" }, body: JSON.stringify(body) });

/** The reader has paid: the service learns of their coins. Those of iPhones are counted apart. */
const buy = (host: Host, coins: number) => async () => {
  if (host.settings.user === "guest") return host.ask("/login");
  await post("/dev/recharge", { user: host.account.id, coins, isIos: host.settings.platform === "ios" });
  return host.close();
};

type Outcome = "paid" | "late" | "silent" | "lost" | "closed";

const cashier = { outcome: "closed" as Outcome };
const end = (host: Host, outcome: Outcome) => () => {
  cashier.outcome = outcome;
  return host.close();
};
/** Orders that are paid, and of which the service knows nothing yet. */
let lost: (() => Promise<unknown>)[] = [];

/** Has the reader pay. `grant` tells the service what they have bought. */
export async function takePayment(host: Host, what: { name: string; price: string }, grant: () => Promise<unknown>) {
  cashier.outcome = "closed";
  await host.ask(`/cashier?${new URLSearchParams(what)}`);
  const { outcome } = cashier as { outcome: Outcome };
  if (outcome === "closed") throw new BridgeError(-1, "已取消支付");
  if (outcome === "lost") return void lost.push(grant);
  await grant();
  if (outcome === "late") await new Promise((resolve) => setTimeout(resolve, 70_000));
  if (outcome === "silent") await new Promise(() => {});
}

/** Tells the service of what a reader has bought in the app's store. */
const payMembership = (host: Host, productInfo: string, withContract: boolean) => {
  const { productId, productName, amount } = JSON.parse(productInfo);
  const body = { user: host.account.id, productId, withContract };
  const price = withContract ? `¥${amount}，自动续费` : `¥${amount}`;
  return takePayment(host, { name: productName, price }, () => post("/dev/membership/paid", body));
};

/** Where readers pay: for coins, and for what the module sells. */
export default {
  paths: {
    "/member/product/conflist": async () => (await (await fetch("/dev/membership/products")).json()).data,
    "/member/month/recharge": ({ productInfo }, host) => payMembership(host, productInfo, false),
    "/member/contract/month/recharge": ({ productInfo }, host) => payMembership(host, productInfo, true),
    "/member/contract/delete": (_parameters, host) =>
      post("/dev/membership/contract/end", { user: host.account.id }).then(() => undefined),
    "/app/channel": () => ({ channel: "1000001" }),
  },
  channels: {
    "app.channel": {
      "member.benefit.hasLostOrders": () => lost.length > 0,
      "member.benefit.retryLostOrders": async () => {
        const orders = lost;
        lost = [];
        for (const grant of orders) await grant();
        return true;
      },
    },
  },
  screens: {
    "/cashier": ({ name, price }, host) => ({
      title: "付款",
      text: `${name} ${price}`,
      buttons: {
        付款: end(host, "paid"),
        取消: end(host, "closed"),
        "付款，订单丢失": end(host, "lost"),
        "付款，70秒后才回答": end(host, "late"),
        "付款，不回答": end(host, "silent"),
      },
    }),
    "/recharge": (_parameters, host) => ({
      title: "充值",
      text: "付款后返回，墨柚币马上到账。",
      buttons: { "600墨柚币 ¥6": buy(host, 600), "3000墨柚币 ¥30": buy(host, 3000) },
    }),
  },
} satisfies Feature;
