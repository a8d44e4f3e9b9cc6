import { text } from "#packages/method_channel/decoder.ts";
import { MethodChannel } from "#packages/method_channel/method_channel.ts";

const channel = new MethodChannel("kt_video_player");

/** The app's cache of videos: a proxy through which they play, and which can fetch their beginnings ahead. */
export const VideoPlayerManager = {
  /** Starts the cache; it may run already. */
  prepare: async (globalHeaders: Record<string, string>, maxCacheLength: number) => {
    await channel.invoke("startCacheServer", { maxCacheLength, globalHeaders });
  },
  /** The address to play instead of this one: always the same. */
  proxyURL: (url: string) => channel.ask("getProxyURL", text, url),
  addPreloadURL: async (url: string, preloadBytes: number, additionalHeaders: Record<string, string> = {}) => {
    await channel.invoke("addPreloadURL", { url, preloadBytes, additionalHeaders });
  },
  cancelPreloadURLIfNeeded: async (url: string) => {
    await channel.invoke("cancelPreloadURLIfNeeded", url);
  },
  cancelAnyPreloads: async () => {
    await channel.invoke("cancelAnyPreloads");
  },
};
