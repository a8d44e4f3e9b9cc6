import type { SafeArea } from "#wire/host_start.ts";
import { hostLink } from "./host_port.ts";

const SIDES = ["top", "right", "bottom", "left"] as const;

function take(area?: SafeArea | null) {
  for (const side of SIDES) {
    const size = area?.[side] ?? undefined;
    const isSize = Number.isFinite(size);
    if (size !== undefined && !isSize) console.warn(`velt: the app's safe area: "${side}" is no number`);
    document.documentElement.style.setProperty(`--safe-area-inset-${side}`, isSize ? `${size}px` : "");
  }
}

/** Takes the host's word for the safe area: some web views, and every framed page, do not know it themselves. */
export function provideSafeArea(area?: SafeArea) {
  take(area);
  hostLink.handle("safe_area", (_method, area: SafeArea) => take(area));
}
