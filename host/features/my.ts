/*
 * Serves the reader's own page, with constants or by showing a screen and waiting for it. The
 * album screen hands over its choice through the shared `album` object, which the crop path clears
 * first and returns afterwards.
 */
import type { Feature } from "../page/feature.ts";
import { post } from "./payment.ts";

const album = { path: "" };

/** What the app does for the reader's own page. */
export default {
  paths: {
    "/check/checkIn": async (_parameters, host) => {
      await host.ask("/checkin");
      await post("/dev/checkIn", { user: host.account.id });
    },
    "/user/touristLogin": () => ({ guid: "10001" }),
    "/recharge/welfareStatus": () => ({ status: 1 }),
    "/pick/image/crop": async (_parameters, host) => {
      // Without this, leaving the album without a choice would return the picture chosen last
      // time.
      album.path = "";
      await host.ask("/album/avatar");
      return album;
    },
    "/coupon/select": () => undefined,
  },
  screens: {
    "/history": () => ({ title: "我的记录", text: "读过的书，买过的章节。" }),
    "/tucao/:productId": () => ({ title: "吐个槽", text: "想对我们说什么？" }),
    "/checkin": () => ({ title: "签到", text: "已连续签到3天，返回后可以看到变化。" }),
    "/album/avatar": (_parameters, host) => ({
      title: "相册",
      text: "选一张照片，裁成正方形。",
      buttons: Object.fromEntries(
        Object.entries({ 月亮: "moon", 城市: "city", 森林: "forest" }).map(([name, look]) => [
          name,
          () => {
            // For `moon` this is `/pictures/photo/moon-7_400x400.jpg`. It is set before the screen
            // closes, so that the waiting path finds it.
            album.path = `/pictures/photo/${look}-7_400x400.jpg`;
            return host.close();
          },
        ]),
      ),
    }),
  },
} satisfies Feature;
