/*
 * Accepts reports without keeping them, and passes the module's events on to the features that
 * handle them.
 */
import type { Texts } from "../../wire/contract.ts";
import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

/** What an app takes note of and passes on; the panel's list shows it. */
export default {
  channels: {
    "app.channel": { "bi.report": () => null, "exception.unCatch": () => null },
    "com.kostra.monitor.command": { get_max_fps: () => 60, jank_detected: () => null },
  },
  paths: {
    "/monitor/report": () => null,
    "/_event/:name": ({ name, ...data }, host) => {
      // Features without a handler for the name are skipped, and nobody waits for the handlers'
      // results.
      for (const { heard } of host.features)
        (heard as Record<string, (data: Texts, host: Host) => unknown>)?.[name!]?.(data as Texts, host);
    },
    "/_listen/:name": ({ name }, host) => {
      // The welfare feature sends its event only if the name is in this set.
      host.awaitedEvents.add(name!);
    },
  },
} satisfies Feature;
