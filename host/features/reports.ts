import type { Feature } from "../page/feature.ts";

/** Records that an app would pass on. The panel's list shows them. */
export default {
  channels: { "app.channel": { "bi.report": () => null, "exception.unCatch": () => null } },
  paths: { "/monitor/report": () => null, "/_listen/:name": () => null, "/_event/:name": () => null },
} satisfies Feature;
