import { observable, runInAction } from "mobx";
import { type Connectivity, NETWORK_CHANNEL } from "#wire/connectivity.ts";
import { hostLink } from "./host_port.ts";

type Connection = EventTarget & { type?: string };

const { navigator } = globalThis;
const connection = (navigator as { connection?: Connection } | undefined)?.connection;

function detect(): Connectivity {
  if (navigator?.onLine === false || connection?.type === "none") return "none";
  return connection?.type === "cellular" ? "mobile" : "wifi";
}

const current = observable.box(detect());
const set = (kind: Connectivity) => runInAction(() => current.set(kind));
const refresh = () => set(detect());

connection?.addEventListener("change", refresh);
globalThis.addEventListener?.("online", refresh);
globalThis.addEventListener?.("offline", refresh);
hostLink.handle(NETWORK_CHANNEL, (_method, kind: Connectivity) => set(kind));

/**
 * How the phone is connected; observers follow it. Where the browser does not tell the kind, "wifi" stands for any
 * connection.
 */
export const connectivity = () => current.get();
