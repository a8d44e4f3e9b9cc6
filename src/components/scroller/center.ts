/** Scrolls a positioned strip or column so that one of its items stands in the middle, as far as that goes. */
export function center(strip: HTMLElement, item: HTMLElement, behavior: ScrollBehavior = "smooth") {
  strip.scrollTo({
    left: item.offsetLeft - (strip.clientWidth - item.offsetWidth) / 2,
    top: item.offsetTop - (strip.clientHeight - item.offsetHeight) / 2,
    behavior,
  });
}
