/*
 * Answers a request for a credit contract by showing a screen whose buttons decide how the request
 * ends. A button stores its outcome in the shared `contract` object and closes the screen; the
 * handler, which waits in `host.ask`, reads it afterwards and answers, throws or stays silent.
 */
import { CallError } from "../../wire/port_link.ts";
import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

type Outcome = "made" | "refused" | "pending" | "silent";

const contract = { outcome: "refused" as Outcome };
const end = (host: Host, outcome: Outcome) => () => {
  contract.outcome = outcome;
  return host.close();
};
const tell = (host: Host, isOpen: boolean) =>
  fetch("/dev/credit", {
    method: "POST",
    headers: { "content-type": "application/json" },
    body: JSON.stringify({ user: host.account.id, isOpen }),
  });
const fail = (code: string, message: string) => new CallError("credit.read.contract", { code, message });

/** An app shows the payment service's own screen, where contracts are made. */
export default {
  channels: {
    "app.channel": {
      "credit.read.contract": async (_data, host) => {
        // Leaving the screen without a button thus counts as a refusal and does not repeat the
        // outcome of an earlier request.
        contract.outcome = "refused";
        await host.ask("/contract");
        // The cast widens the type again, since TypeScript still takes the outcome for "refused"
        // after the assignment above.
        const { outcome } = contract as { outcome: Outcome };
        if (outcome === "refused") throw fail("-1", "已取消");
        // The service learns of the contract before the next two branches, so it exists there
        // although the caller gets an error or nothing.
        await tell(host, true);
        if (outcome === "pending") throw fail("-2", "处理中");
        if (outcome === "silent") await new Promise(() => {});
      },
      "credit.read.contract.delete": async (_data, host) => void (await tell(host, false)),
    },
  },
  screens: {
    "/contract": (_parameters, host) => ({
      title: "先用后付",
      text: "开通后，每月10日自动还款。",
      buttons: {
        同意并开通: end(host, "made"),
        取消: end(host, "refused"),
        "开通，应用还不知道": end(host, "pending"),
        "开通，应用不回答": end(host, "silent"),
      },
    }),
  },
} satisfies Feature;
