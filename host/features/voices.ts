/*
 * Plays one clip at a time and tells the module when it stops. `clip` holds the current one, and a
 * new clip first ends the old one through `stop`.
 */
import { BridgeError, type Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

let clip: HTMLAudioElement | undefined;

async function stop(host: Host) {
  if (!clip) return;
  clip.pause();
  // Cleared before the wait below, so a second call in the meantime returns early and sends no
  // second event.
  clip = undefined;
  await host.sendEvent("RoleVoiceStopEvent");
}

/** An app plays the characters' voices, one at a time. */
export default {
  paths: {
    "/role/voice/:voiceId/play": async ({ url }, host) => {
      await stop(host);
      const next = new Audio(url);
      clip = next;
      // A clip that has been replaced must not stop its successor.
      next.onended = () => clip === next && stop(host);
      try {
        await next.play();
      } catch (error) {
        if (clip === next) clip = undefined;
        throw new BridgeError(-1, String(error));
      }
    },
    "/role/voice/stop": (_, host) => void stop(host),
  },
} satisfies Feature;
