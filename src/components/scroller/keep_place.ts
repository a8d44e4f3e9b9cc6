import { isLaidOut, type ScrollHost } from "./scroll_host.ts";

/**
 * Keeps the rows that the reader sees in their place when something above their list changes its height, such as a
 * picture that comes late.
 */
export function keepPlace(host: ScrollHost, list: HTMLElement) {
  const scroller = host.element.current!;
  scroller.style.overflowAnchor = "none"; // not every browser keeps rows in place, so the list does it itself
  let known: number | undefined;
  const sizes = new ResizeObserver(() => {
    if (!scroller.clientHeight || !isLaidOut(list)) return; // the list is out of the page
    const place = placeIn(scroller, list);
    const { scrollTop } = scroller;
    if (known !== undefined && scrollTop && known - host.pinned <= scrollTop) scroller.scrollTop += place - known;
    known = place;
  });
  for (const part of partsAbove(list, scroller)) sizes.observe(part);
  return () => sizes.disconnect();
}

/** How far below the start of what scrolls a part of it stands, whatever moves it just now. */
function placeIn(scroller: Element, part: HTMLElement) {
  let place = 0;
  for (let box: Element | null = part; box instanceof HTMLElement && box !== scroller; box = box.offsetParent) {
    place += box.offsetTop;
  }
  return place;
}

function* partsAbove(list: Element, scroller: Element) {
  for (let part: Element | null = list; part && part !== scroller; part = part.parentElement) {
    for (let above = part.previousElementSibling; above; above = above.previousElementSibling) yield above;
  }
}
