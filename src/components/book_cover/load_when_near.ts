import { when } from "mobx";
import { connectivity } from "#platform/connectivity.ts";

/** In place of the browser's sign for a broken picture. */
const NOTHING = "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'/>";

const loaded = new Set<string | null>();
const isConnected = () => connectivity() !== "none";

/** Pictures are asked for a screen ahead, also in lists and strips that scroll by themselves. */
let screen: IntersectionObserver | undefined;

function load(image: HTMLImageElement) {
  image.src = image.dataset.src!;
}

function take(entries: IntersectionObserverEntry[]) {
  for (const { isIntersecting, target } of entries) {
    if (!isIntersecting) continue;
    screen!.unobserve(target);
    load(target as HTMLImageElement);
  }
}

function watch(image: HTMLImageElement) {
  screen ??= new IntersectionObserver(take, { root: document, rootMargin: "100%", scrollMargin: "100%" });
  screen.observe(image);
}

/**
 * A `ref` for a picture whose address is its `data-src`: loads it when it comes near the screen, and at once when it was
 * there before. One that the network kept away comes when there is a network again.
 */
export function loadWhenNear(image: HTMLImageElement) {
  let stopWaiting = () => {};
  image.onload = () => loaded.add(image.getAttribute("src"));
  image.onerror = () => {
    image.src = NOTHING;
    if (!isConnected()) stopWaiting = when(isConnected, () => watch(image));
  };
  if (loaded.has(image.dataset.src!)) load(image);
  else watch(image);
  return () => {
    stopWaiting();
    screen?.unobserve(image);
  };
}
