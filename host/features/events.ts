/*
 * Maps labels to actions that push news into the module: one sends a named event with a URL, the
 * others call methods on the module's channels with fixed sample values.
 */
import type { Feature } from "../page/feature.ts";

/** News from the app that needs more than an event's name. */
export default {
  events: {
    PopToRoot: (host) => host.sendEvent("PopToRoot", { url: "/my" }),
    "App to the back": (host) => host.call("page_stack", "updateLifecycle", { query: { lifecycle: "paused" } }),
    "App to the front": (host) => host.call("page_stack", "updateLifecycle", { query: { lifecycle: "resumed" } }),
    "Volume key": (host) => host.call("app.channel", "user.volume", { currentVolume: 5 }),
    "Community messages": (host) =>
      host.call("app.channel", "notifyCommunityMessage", { replyCount: 3, fansCount: 1, likeCount: 12 }),
  },
} satisfies Feature;
