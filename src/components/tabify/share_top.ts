import { reaction } from "mobx";
import { carry } from "#packages/visibility_wrapper/element_watch.ts";
import type { TabController } from "#toolkit/tab_controller.ts";
import { drawBar } from "./draw_bar.ts";

/** What all pages show above their content; the header scrolls away, the bar stays. */
interface Top {
  header: HTMLElement;
  bar: HTMLElement;
}

/** Until what has moved is measured in its new place, in milliseconds. */
const MEASURED = 100;

const stripOf = (bar: HTMLElement) => bar.querySelector("[role=tablist]")?.parentElement;

/** Notes how far rows in it have scrolled sideways, which a move and a copy forget. Gives what scrolls them there again. */
function noteRows(part: HTMLElement) {
  const lefts = Array.from(part.querySelectorAll("*"), (row) => row.scrollLeft);
  return (moved = part) => {
    for (const [i, row] of moved.querySelectorAll("*").entries()) if (lefts[i]) row.scrollLeft = lefts[i];
  };
}

/**
 * There is one header and one bar, in the page that stands in sight. While pages move, their neighbours hold pictures of
 * both, scrolled away as far, so that it looks as if they stood still over all pages.
 */
export function shareTop(
  box: HTMLElement,
  { header, bar }: Top,
  pages: ReadonlyMap<number, HTMLElement>,
  controller: TabController,
) {
  const listeners = new AbortController();
  /** The bars that are pictures, each with what ends it. */
  const copies = new Map<Element, () => void>();

  const put = (part: HTMLElement, slot: Element) => {
    if (slot === part.parentNode) return;
    const { activeElement } = document;
    // The browser would scroll the page to bring a button into sight that moves with the focus.
    if (activeElement instanceof HTMLElement && part.contains(activeElement)) activeElement.blur();
    const canKeepState = "moveBefore" in slot && part.isConnected;
    const scrollRows = noteRows(part);
    slot.replaceChildren();
    if (canKeepState) slot.moveBefore(part, null);
    else slot.append(part);
    scrollRows();
  };
  /** Scrolls a page on as far as the header has gone. Tells how far that is, unless its own list has scrolled on. */
  const follow = (page: HTMLElement) => {
    const holder = header.parentElement?.parentElement;
    const height = header.offsetHeight;
    if (!holder || holder === page || page.scrollTop >= height + 1) return; // phones round to their own pixels
    page.scrollTop = Math.min(holder.scrollTop, height);
    return page.scrollTop;
  };
  const moveTo = (index: number) => {
    const page = pages.get(index);
    if (!page) return;
    follow(page); // a page that takes the place at once has not been prepared
    for (const [slot, end] of copies) {
      end();
      slot.replaceChildren();
    }
    copies.clear();
    put(header, page.children[0]!);
    put(bar, page.children[1]!);
  };
  const copyBar = (slot: Element) => {
    copies.get(slot)?.();
    const copy = bar.cloneNode(true) as HTMLElement;
    slot.replaceChildren(copy);
    const strip = stripOf(copy);
    copies.set(slot, strip ? drawBar(strip, controller) : () => {});
  };
  const prepare = (index: number) => {
    const page = pages.get(index);
    const shown = pages.get(controller.settledIndex);
    if (!page || !shown || page === shown) return;
    copyBar(page.children[1]!);
    const gone = follow(page);
    if (gone === undefined || gone >= header.offsetHeight) return;
    const copy = header.cloneNode(true) as HTMLElement;
    page.firstElementChild!.replaceChildren(copy);
    noteRows(header)(copy);
  };

  moveTo(controller.settledIndex);
  const sizes = new ResizeObserver(() => {
    if (!box.clientHeight) return; // the whole list is out of the page
    box.style.setProperty("--header", `${header.offsetHeight}px`);
  });
  sizes.observe(header);
  box.addEventListener(
    "touchstart",
    () => {
      prepare(controller.settledIndex - 1);
      prepare(controller.settledIndex + 1);
    },
    { passive: true, signal: listeners.signal },
  );
  let endCarrying: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const putDown = () => {
    endCarrying?.();
    endCarrying = undefined;
  };
  const followPages = () => {
    clearTimeout(timer);
    if (controller.position % 1) endCarrying ??= carry(header);
    else timer = setTimeout(putDown, MEASURED);
  };
  const stopWatching = [
    reaction(() => controller.index, prepare),
    reaction(() => controller.settledIndex, moveTo),
    controller.follow(followPages),
  ];
  return () => {
    listeners.abort();
    clearTimeout(timer);
    putDown();
    sizes.disconnect();
    for (const stop of [...stopWatching, ...copies.values()]) stop();
  };
}
