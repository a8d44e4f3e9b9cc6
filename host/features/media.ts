import type { Feature } from "../page/feature.ts";

/** Pictures and videos: the phone's album, and the bars around a viewer. */
export default {
  channels: {
    "app.channel": {
      "image.save": async (address: string) => (await fetch(address, { cache: "reload" })).ok,
    },
  },
  paths: {
    "/statusBar/hidden/:isHidden": ({ isHidden }, host) => host.hideStatusBar(isHidden === "true"),
  },
} satisfies Feature;
