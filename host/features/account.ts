/*
 * Keeps two facts in the host's settings, who reads and whether teen mode is on, and answers the
 * page's questions from them. Nothing is stored here: handlers read the settings when called, and
 * the screens change them through host.change.
 */
import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

const isLogin = (_data: unknown, { settings }: Host) => settings.user !== "guest";

/** Lets a guest log in first, if they like. */
async function checkLogin(_data: unknown, host: Host) {
  // The settings are read again after the wait, so a guest who leaves the screen without logging
  // in gives false, not an error.
  if (host.settings.user === "guest") await host.ask("/login");
  return host.settings.user !== "guest";
}

const logIn = (host: Host, user: "reader" | "member") => async () => {
  // Changed before closing, because checkLogin looks at the user once its question is over.
  await host.change("user", user);
  await host.close();
};

/** Who reads, and what they may do. */
export default {
  channels: {
    "app.channel": {
      "login.isLogin": isLogin,
      "login.check": checkLogin,
      "login.checkAndBindPhone": checkLogin,
    },
  },
  paths: {
    "/user/useragent": () => navigator.userAgent,
    "/user/logout": (_parameters, host) => host.change("user", "guest"),
    "/teenmode/status": (_parameters, { settings }) => ({ status: settings.teen === "on" ? 1 : 0 }),
    /** An app shows its daily check-in here. */
    "/everyday/checkin": () => null,
  },
  screens: {
    "/login": (_parameters, host) => ({
      title: "登录",
      text: "登录后可以同步书架、发表评论。",
      buttons: { 林小满: logIn(host, "reader"), "月下听风（会员）": logIn(host, "member") },
    }),
    "/teen-mode": (_parameters, host) => ({
      title: "青少年模式",
      text: "开启后只显示适合青少年的内容。",
      buttons: {
        // The label is computed when the screen is built, and names the opposite of the present
        // state.
        [host.settings.teen === "on" ? "关闭青少年模式" : "开启青少年模式"]: async () => {
          await host.change("teen", host.settings.teen === "on" ? "off" : "on");
          await host.close();
        },
      },
    }),
  },
} satisfies Feature;
