/*
 * Answers the page's calls about the coin package: products, payment, receiving and ending a
 * contract go to the service under /dev/package. The calendar calls stay here and work on a list
 * in memory, which a reload empties.
 */
import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";
import { post, takePayment } from "./payment.ts";

/** Tells the service of a month that a reader has paid for. */
const pay = (host: Host, product: object, withContract: boolean) => {
  // The cast checks nothing; the page has to send these three fields.
  const { productId, productName, amount } = product as Record<string, string>;
  const body = { user: host.account.id, productId, withContract };
  const price = withContract ? `¥${amount}，自动续费` : `¥${amount}`;
  // The request is handed over as a function, so calling pay does not by itself report a payment.
  return takePayment(host, { name: productName!, price }, () => post("/dev/package/paid", body));
};

/** The phone's calendar. */
let entries: { title: string; time: number }[] = [];
/**
 * The title must be equal, and both ends of the span count: from 100 to 200, an entry at 200 is
 * found.
 */
const finds = (sought: { title: string; beginTime: number; endTime: number }) => (entry: (typeof entries)[number]) =>
  entry.title === sought.title && entry.time >= sought.beginTime && entry.time <= sought.endTime;

/** The coin package, which the app sells and pays out. */
export default {
  channels: {
    "app.channel": {
      "member.benefit.receive": async (_data, host) =>
        (await (await post("/dev/package/receive", { user: host.account.id })).json()).data,
      "member.benefit.conflist": async () => (await (await fetch("/dev/package/products")).json()).data,
      "member.benefit.monthpay": (product, host) => pay(host, product, false),
      "member.benefit.monthpay.contract": (product, host) => pay(host, product, true),
      "member.benefit.contract.delete": (_data, host) =>
        post("/dev/package/contract/end", { user: host.account.id }).then(() => undefined),
      "calendar.exist": (sought) => entries.some(finds(sought)),
      "calendar.remove": (sought) => {
        // Drops every match, so an entry that was added twice goes at once.
        entries = entries.filter((entry) => !finds(sought)(entry));
      },
      "calendar.add": ({ title, time }) => void entries.push({ title, time }),
    },
  },
} satisfies Feature;
