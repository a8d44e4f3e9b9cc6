/*
 * Saves pictures, hides the status bar and fetches the start of videos ahead. The preload handlers
 * share one map from address to abort controller, which prevents a second fetch and lets a later
 * call stop the first.
 */
import type { Feature } from "../page/feature.ts";

/** What is fetched ahead, by address. */
const preloads = new Map<string, AbortController>();

function cancel(address: string) {
  preloads.get(address)?.abort();
  // Frees the address for another preload. For an unknown address both steps do nothing.
  preloads.delete(address);
}

/** Pictures and videos: the phone's album, the bars around a viewer, and the cache of videos, here the browser's own. */
export default {
  channels: {
    "app.channel": {
      "image.save": async (address: string) => (await fetch(address, { cache: "reload" })).ok,
      "statusBar.hidden": (isHidden: boolean, host) => host.hideStatusBar(isHidden),
    },
    kt_video_player: {
      startCacheServer: () => null,
      getProxyURL: (address: string) => address,
      addPreloadURL: ({ url, preloadBytes, additionalHeaders }) => {
        // Entries stay after their fetch has ended or failed, so an address is not fetched ahead
        // again until it is cancelled.
        if (preloads.has(url)) return;
        const loading = new AbortController();
        preloads.set(url, loading);
        // Both ends of a range count: 1000 bytes are `bytes=0-999`.
        const headers = { ...additionalHeaders, range: `bytes=0-${preloadBytes - 1}` };
        // Nobody waits for this fetch. An abort before the answer comes also ends in the catch.
        fetch(url, { headers, signal: loading.signal }).catch((error) => console.debug(`not fetched ahead: ${error}`));
      },
      cancelPreloadURLIfNeeded: (address: string) => cancel(address),
      cancelAnyPreloads: () => [...preloads.keys()].forEach(cancel),
    },
  },
  paths: {
    "/statusBar/hidden/:isHidden": ({ isHidden }, host) => host.hideStatusBar(isHidden === "true"),
    "/device/deviceName": () => ({ deviceName: "Development phone" }),
  },
} satisfies Feature;
