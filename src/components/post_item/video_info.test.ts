/*
 * Checks how `VideoInfo` decodes a video and how it gets the address to play. A test host stands
 * in for the app's player channel and records the calls made to it.
 */
import { expect, test } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { VideoInfo } from "./video_info.ts";

test("reads a video as the service gives it", () => {
  const video = VideoInfo.fromJson({ id: "v1", duration: 12.9, width: 1080.5, height: 1920, urlList: [{ url: "a" }] });
  // Fractions are cut, not rounded. 1920 / 1080 is 1.78, above the limit of 1.7, hence "cover";
  // 1440 / 1080 below is 1.33.
  expect(video).toMatchObject({ duration: 12, width: 1080, fps: 12, thumbnailFit: "cover", playable: true });
  expect(video.urlList[0]).toMatchObject({ quality: 1, bitrate: 0 });
  expect(VideoInfo.fromJson({ width: 1080, height: 1440 }).thumbnailFit).toBe("contain");
  expect(VideoInfo.fromJson({}).playable).toBe(false);
});

test("starts the app's cache once for several videos, and again after a refusal, which stops none", async () => {
  const calls: string[] = [];
  let isRefused = true;
  connectTestHost().handle("kt_video_player", (method, data) => {
    calls.push(method);
    if (method === "startCacheServer" && isRefused) throw new Error("it runs already");
    return `proxy:${data}`;
  });
  // Two forms each time, so the answer also shows that the last one is played.
  const play = (url: string) => VideoInfo.fromJson({ urlList: [{ url: "small" }, { url }] }).playUrl();
  expect(await play("a")).toBe("proxy:a");
  isRefused = false;
  const c = VideoInfo.fromJson({ urlList: [{ url: "c" }] });
  expect(await Promise.all([play("b"), c.playUrl()])).toEqual(["proxy:b", "proxy:c"]);
  // The address is kept after the first time, so this adds no call.
  await c.playUrl();
  expect(calls).toEqual(["startCacheServer", "getProxyURL", "startCacheServer", "getProxyURL", "getProxyURL"]);
});
