import type { HostStart } from "#wire/host_start.ts";

/** Takes the host's word for the safe area: some web views, and every framed page, do not know it themselves. */
export function provideSafeArea(area: HostStart["safeArea"]) {
  for (const [side, size] of Object.entries(area ?? {}))
    document.documentElement.style.setProperty(`--safe-area-inset-${side}`, `${size}px`);
}
