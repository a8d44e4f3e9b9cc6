import { expect, test } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { VideoInfo } from "./video_info.ts";

test("reads a video as the service gives it", () => {
  const video = VideoInfo.fromJson({ id: "v1", duration: 12.9, width: 1080.5, height: 1920, urlList: [{ url: "a" }] });
  expect(video).toMatchObject({ duration: 12, width: 1080, fps: 12, thumbnailFit: "cover", playable: true });
  expect(video.urlList[0]).toMatchObject({ quality: 1, bitrate: 0 });
  expect(VideoInfo.fromJson({ width: 1080, height: 1440 }).thumbnailFit).toBe("contain");
  expect(VideoInfo.fromJson({}).playable).toBe(false);
});

test("starts the app's cache once for several videos, and again after a failure", async () => {
  const calls: string[] = [];
  let isBroken = true;
  connectTestHost().handle("kt_video_player", (method, data) => {
    calls.push(method);
    if (method === "startCacheServer" && isBroken) throw new Error("no room");
    return `proxy:${data}`;
  });
  const [a, b] = ["a", "b"].map((url) => VideoInfo.fromJson({ urlList: [{ url: "small" }, { url }] })) as [
    VideoInfo,
    VideoInfo,
  ];
  await expect(Promise.all([a.playUrl(), b.playUrl()])).rejects.toThrow("no room");
  isBroken = false;
  expect(await Promise.all([a.playUrl(), b.playUrl()])).toEqual(["proxy:a", "proxy:b"]);
  await a.playUrl();
  expect(calls).toEqual(["startCacheServer", "startCacheServer", "getProxyURL", "getProxyURL"]);
});
