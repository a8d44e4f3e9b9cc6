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

const seen = observable.box(detect());
/** The host's last word, which knows more than the browser. */
const told = observable.box<Connectivity>();
const refresh = () => runInAction(() => seen.set(detect()));

connection?.addEventListener("change", refresh);
globalThis.addEventListener?.("online", refresh);
globalThis.addEventListener?.("offline", refresh);
hostLink.handle(NETWORK_CHANNEL, (_method, kind: Connectivity) => runInAction(() => told.set(kind)));

/**
 * How the phone is connected, by the word of the host and else of the browser; "none" if either says so. Observers follow
 * it. Where nobody tells the kind, "wifi" stands for any connection.
 */
export const connectivity = (): Connectivity => (seen.get() === "none" ? "none" : (told.get() ?? seen.get()));
