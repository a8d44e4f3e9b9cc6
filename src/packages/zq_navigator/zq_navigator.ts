import { reaction } from "mobx";
import { MethodChannel } from "#packages/method_channel/method_channel.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";

const channel = new MethodChannel("zq_navigator");

/** Addresses with these schemes run code, reach into the phone or start what the reader can't see. */
const REFUSED = /^(javascript|vbscript|data|blob|file|filesystem|content|about|view-source|intent):$/;

/** Links come from the service, and in part from other readers. They are read as a web view reads them. */
function mayLeave(url: string) {
  if (!url) return false;
  const scheme = URL.canParse(url, "app://") ? new URL(url, "app://").protocol : undefined;
  const isSafe = !!scheme && !REFUSED.test(scheme);
  if (!isSafe) console.warn(`velt: a link was not opened: ${scheme ?? "nobody can read it"}`);
  return isSafe;
}

/** So long a screen of the app may take to lie over the page, in milliseconds. */
const COMING = 1000;
/** What the app was asked to open last. */
let asked = { url: "", at: -Infinity, hasCome: false };
const isNew = () => performance.now() < asked.at + COMING;
reaction(
  () => lifecycle.get() === "resumed",
  (isBack) => {
    if (!isBack) asked.hasCome = isNew();
    else if (asked.hasCome) asked.url = ""; // it has gone, and may open again at once
  },
);

/** A second tap was meant for the screen that is coming. A slow app may answer it when that is already there. */
const isComing = (url: string) => url === asked.url && (asked.hasCome || isNew());

/** The host's own navigator: opens what the module does not draw. */
export const ZqNavigator = {
  navigateTo(url: string) {
    if (!mayLeave(url) || isComing(url)) return;
    asked = { url, at: performance.now(), hasCome: false };
    void channel.invoke("navigateTo", { url });
  },
  /** Tells the host which paths the module draws. */
  registPaths(paths: string[]) {
    void channel.invoke("registPaths", { paths });
  },
};
