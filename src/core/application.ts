import { EventBus } from "#packages/event_bus/event_bus.ts";
import type { KTRouter } from "#packages/ktrouter/router.ts";

/** What every page needs to open others and to tell them of events. The router is set once, at start-up. */
export const Application = {
  router: undefined as unknown as KTRouter,
  eventBus: new EventBus(),
};
