import type { Feature } from "../page/feature.ts";

/** Records that an app would pass on; the panel's list shows them. */
export default {
  channels: {
    "app.channel": { "bi.report": () => null, "exception.unCatch": () => null },
    "com.kostra.monitor.command": { get_max_fps: () => 60 },
  },
  paths: {
    "/monitor/report": () => null,
    "/_event/:name": () => null,
    "/_listen/:name": ({ name }, host) => {
      host.awaitedEvents.add(name!);
    },
  },
} satisfies Feature;
