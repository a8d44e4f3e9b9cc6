/** What the phone's own bars cover of the page, in pixels. */
export interface SafeArea {
  top: number;
  bottom: number;
}

/** Takes the host's word for the safe area: some web views, and every framed page, do not know it themselves. */
export function provideSafeArea(area?: SafeArea) {
  for (const [side, size] of Object.entries(area ?? {}))
    document.documentElement.style.setProperty(`--safe-area-inset-${side}`, `${size}px`);
}
