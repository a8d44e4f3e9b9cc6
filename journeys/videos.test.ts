import { expect, type Phone, test } from "./phone.ts";

/** What each video on the page does, such as "city plays", in the order of their places. */
const videos = (phone: Phone) =>
  phone.module.locator("video").evaluateAll((elements) =>
    (elements as HTMLVideoElement[]).map(({ src, paused, muted }) => {
      const name = src.split("/").pop()!.replace(".mp4", "");
      return `${name} ${paused ? "waits" : muted ? "plays muted" : "plays"}`;
    }),
  );
const openFlow = async (phone: Phone) => {
  await phone.open("/velt/demo?section=videos");
  await phone.tap(phone.module.getByRole("button", { name: "播放视频" }).first());
  await expect(() => videos(phone)).toEqual(["moon plays", "city waits"]);
};
const swipe = (phone: Phone, way: 1 | -1 = 1) =>
  phone.drag({ from: { x: 195, y: 420 + 260 * way }, to: { x: 195, y: 420 - 260 * way } });

test("videos are swiped like paper, and a tap pauses one", async ({ phone }) => {
  await openFlow(phone);
  await swipe(phone);
  await expect(() => videos(phone)).toEqual(["moon waits", "city plays", "rain waits"]);
  await phone.tapAt(195, 420);
  await expect(() => videos(phone)).toEqual(["moon waits", "city waits", "rain waits"]);
  await phone.module.getByRole("button", { name: "播放", exact: true }).waitFor();
  await phone.tapAt(195, 420);
  await expect(() => videos(phone)).toEqual(["moon waits", "city plays", "rain waits"]);
  await swipe(phone);
  await expect(() => videos(phone)).toEqual(["city waits", "rain plays", "blossom waits"]);
  await swipe(phone, -1);
  await expect(() => videos(phone)).toEqual(["moon waits", "city plays", "rain waits"]);
}, 40_000);

test("where the phone wants a tap before there is sound, the first tap gives just that", async ({ phone }) => {
  await phone.page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      return this.muted ? play.call(this) : Promise.reject(new DOMException("No tap yet", "NotAllowedError"));
    };
  });
  await phone.open("/velt/demo?section=videos");
  await phone.tap(phone.module.getByRole("button", { name: "播放视频" }).first());
  await expect(() => videos(phone)).toEqual(["moon plays muted", "city waits"]);
  await phone.tapAt(195, 420);
  await expect(() => videos(phone)).toEqual(["moon plays", "city waits"]);
  await phone.tapAt(195, 420);
  await expect(() => videos(phone)).toEqual(["moon waits", "city waits"]);
});

test("a phone that saves power shows the sign for playing, and one tap plays", async ({ phone }) => {
  await phone.page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    let isTapped = false;
    addEventListener("click", ({ target }) => (isTapped ||= !!(target as Element).closest("[data-near]")), true);
    HTMLMediaElement.prototype.play = function () {
      return isTapped ? play.call(this) : Promise.reject(new DOMException("Saving power", "NotAllowedError"));
    };
  });
  await phone.open("/velt/demo?section=videos");
  await phone.tap(phone.module.getByRole("button", { name: "播放视频" }).first());
  await phone.module.getByRole("button", { name: "播放", exact: true }).waitFor();
  await phone.tapAt(195, 420);
  await expect(() => videos(phone)).toEqual(["moon plays", "city waits"]);
  await expect(() => phone.module.getByRole("button", { name: "播放", exact: true }).count()).toBe(0);
});

test("a video keeps still while another page covers it", async ({ phone }) => {
  await openFlow(phone);
  await phone.host((host) => host.open("/velt/demo?section=buttons"));
  await expect(() => videos(phone)).toEqual(["moon waits", "city waits"]);
  await phone.host((host) => host.back());
  await expect(() => videos(phone)).toEqual(["moon plays", "city waits"]);
});

test("a tap also keeps a video from playing that still loads", async ({ phone }) => {
  await phone.fail("/pictures/video/moon.mp4", "slow");
  await phone.open("/velt/demo?section=videos", { network: "mobile" });
  await phone.tap(phone.module.getByRole("button", { name: "播放视频" }).first());
  await expect(() => videos(phone)).toContain("moon plays");
  await phone.tapAt(195, 420);
  await phone.module.getByRole("button", { name: "播放", exact: true }).waitFor();
  await expect(() => videos(phone)).toContain("moon waits");
});

test("a video that fails leaves the others alone, and can be tried again", async ({ phone }) => {
  await phone.fail("/pictures/video/city.mp4", "status");
  await openFlow(phone);
  await swipe(phone);
  await phone.see("重试");
  await swipe(phone);
  await expect(() => videos(phone)).toContain("rain plays");
  await swipe(phone, -1); // it is tried again by itself, and fails again
  await phone.page.waitForTimeout(500);
  await phone.see("重试");
  await phone.heal();
  await phone.tap("重试");
  await expect(() => videos(phone)).toContain("city plays");
}, 40_000);

test("in a list a video that shows whole plays without sound on Wi-Fi only", async ({ phone }) => {
  await phone.open("/velt/demo?section=videos", { network: "mobile" });
  await phone.module.getByRole("button", { name: "播放视频" }).first().waitFor();
  await phone.page.waitForTimeout(1000);
  expect.now(await videos(phone)).toEqual([]);
  await phone.host((host) => host.change("network", "wifi"));
  await expect(() => videos(phone)).toEqual(["moon plays muted"]);
});

test("of two videos that show whole the first one plays, and then the other", async ({ phone }) => {
  await phone.page.setViewportSize({ width: 390, height: 1200 });
  await phone.open("/velt/demo?section=videos");
  await expect(() => videos(phone)).toEqual(["moon plays muted", "city waits"]);
  await phone.drag({ from: { x: 195, y: 700 }, to: { x: 195, y: 450 }, time: 300 });
  await expect(() => videos(phone)).toEqual(["city plays muted"]);
});
