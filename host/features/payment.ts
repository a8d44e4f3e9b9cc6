import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

/** The reader has paid: the service learns of their coins. Those of iPhones are counted apart. */
const buy = (host: Host, coins: number) => async () => {
  if (host.settings.user === "guest") return host.ask("/login");
  const body = JSON.stringify({ user: host.account.id, coins, isIos: host.settings.platform === "ios" });
  await fetch("/dev/recharge", { method: "POST", headers: { "content-type": "application/json" }, body });
  return host.close();
};

/** Where readers buy coins. */
export default {
  screens: {
    "/recharge": (_parameters, host) => ({
      title: "充值",
      text: "付款后返回，墨柚币马上到账。",
      buttons: { "600墨柚币 ¥6": buy(host, 600), "3000墨柚币 ¥30": buy(host, 3000) },
    }),
  },
} satisfies Feature;
