import { expect, type Phone, test } from "./phone.ts";

const playing = (phone: Phone) =>
  phone.module
    .locator("video")
    .evaluateAll((all) => (all as HTMLVideoElement[]).filter(({ paused }) => !paused).map(({ muted }) => muted));
const swipe = (phone: Phone) => phone.drag({ from: { x: 150, y: 600 }, to: { x: 150, y: 150 } });

test("from a post's video on to others, which can be liked, and remember how loud to be", async ({ phone }) => {
  await phone.open("/community?tabId=videoposthub");
  const video = phone.module.getByRole("button", { name: "播放视频" }).first();
  await video.waitFor();
  await phone.rest();
  await phone.tap(video);
  await phone.see("本次静音播放视频？");
  await phone.tap("静音播放");
  await expect(() => playing(phone)).toEqual([true]);

  await swipe(phone);
  await swipe(phone);
  await expect(() => playing(phone)).toEqual([true]);
  await phone.module.getByRole("button", { name: /^@/ }).first().waitFor();
  const liked = phone.module.getByRole("button", { name: /^点赞/, pressed: true });
  const tapTwice = async () => {
    await phone.tapAt(150, 300);
    await phone.page.touchscreen.tap(150, 300);
  };
  const before = await liked.count();
  await tapTwice();
  await expect(() => liked.count()).toBe(before + 1);
  await tapTwice(); // takes nothing back, and pauses nothing
  await phone.page.waitForTimeout(500); // a pause would have come by now
  await expect(() => liked.count()).toBe(before + 1);
  await expect(() => playing(phone)).toEqual([true]);

  await phone.tap("返回");
  await phone.rest();
  await phone.tap(video);
  await expect(() => playing(phone)).toEqual([false]);
  expect.now(await phone.module.getByText("本次静音播放视频？").count()).toBe(0);
});

test("without a network the feed says so, and begins when the reader tries again", async ({ phone }) => {
  await phone.fail("/api/v1/community/", "offline");
  await phone.open("/post/900005/videoFeed");
  await phone.tap("跟随系统");
  await phone.see("网络异常");
  await phone.heal();
  await phone.tap("点击重试");
  await expect(() => playing(phone)).toEqual([false]);
});

test("where no others came, the next swipe brings them", async ({ phone }) => {
  await phone.open("/community?tabId=videoposthub");
  const video = phone.module.getByRole("button", { name: "播放视频" }).first();
  await video.waitFor();
  await phone.fail("/api/v1/community/square/recommendList", "status");
  await phone.rest();
  await phone.tap(video);
  await phone.tap("跟随系统");
  await expect(() => playing(phone)).toEqual([false]);
  await phone.heal();
  const writers = phone.module.getByRole("button", { name: /^@/ });
  await expect(() => writers.count()).toBe(1);
  await swipe(phone);
  await expect(() => writers.count()).toBe(2);
});

test("in the place of a deleted post others play", async ({ phone }) => {
  await phone.open("/post/1/videoFeed");
  await phone.tap("跟随系统");
  await expect(() => playing(phone)).toEqual([false]);
});
