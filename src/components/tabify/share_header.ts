import { reaction } from "mobx";
import type { TabController } from "#toolkit/tab_controller.ts";

/**
 * There is one header, in the page that stands in sight. While pages move, their neighbours hold its picture, scrolled
 * away as far, so that it looks as if one header stood still over all of them.
 */
export function shareHeader(box: HTMLElement, header: HTMLElement, controller: TabController) {
  const listeners = new AbortController();
  const pageAt = (index: number) => box.firstElementChild!.children[index]?.firstElementChild;

  const moveTo = (index: number) => {
    const slot = pageAt(index)?.firstElementChild;
    if (!slot || slot === header.parentNode) return;
    const { activeElement } = document;
    // The browser would scroll the page to bring a button into sight that moves with the focus.
    if (activeElement instanceof HTMLElement && header.contains(activeElement)) activeElement.blur();
    const canKeepState = "moveBefore" in slot && header.isConnected;
    slot.replaceChildren();
    if (canKeepState) slot.moveBefore(header, null);
    else slot.append(header);
  };
  const prepare = (index: number) => {
    const page = pageAt(index);
    const shown = pageAt(controller.settledIndex);
    if (!page || !shown || page === shown) return;
    const height = header.offsetHeight;
    if (page.scrollTop >= height) return; // its own list has scrolled on: that place is kept
    page.scrollTop = Math.min(shown.scrollTop, height);
    if (shown.scrollTop < height) page.firstElementChild!.replaceChildren(header.cloneNode(true));
  };

  moveTo(controller.settledIndex);
  const sizes = new ResizeObserver(() => box.style.setProperty("--header", `${header.offsetHeight}px`));
  sizes.observe(header);
  box.addEventListener(
    "touchstart",
    () => {
      prepare(controller.settledIndex - 1);
      prepare(controller.settledIndex + 1);
    },
    { passive: true, signal: listeners.signal },
  );
  const stopWatching = [reaction(() => controller.index, prepare), reaction(() => controller.settledIndex, moveTo)];
  return () => {
    listeners.abort();
    sizes.disconnect();
    for (const stop of stopWatching) stop();
  };
}
