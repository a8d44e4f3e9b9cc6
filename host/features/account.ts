import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

const isLogin = (_data: unknown, host: Host) => host.settings.user !== "guest";

/** Who reads, and how to ask them in. */
export default {
  channels: {
    "app.channel": {
      "login.isLogin": isLogin,
      "login.check": isLogin,
      "login.checkAndBindPhone": isLogin,
    },
  },
  paths: {
    "/user/useragent": () => navigator.userAgent,
    "/user/logout": (_parameters, host) => host.logIn("guest"),
    "/teenmode/status": (_parameters, { settings }) => ({ status: Number(settings.teen) }),
    "/everyday/checkin": () => null,
  },
  events: { login: {}, logout: {}, TeenModeUpdate: {} },
} satisfies Feature;
