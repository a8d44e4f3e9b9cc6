import { when } from "mobx";
import { connectivity } from "#platform/connectivity.ts";

/** In place of the browser's sign for a broken picture. */
const NOTHING = "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'/>";

const loaded = new Set<string | null>();
const isConnected = () => connectivity() !== "none";

/** One observer for each scrolling frame: one for the whole screen could not look ahead beyond the frame's edges. */
const lookouts = new WeakMap<Element | Document, IntersectionObserver>();

function load(image: HTMLImageElement) {
  image.src = image.dataset.src!;
}

function take(entries: IntersectionObserverEntry[], lookout: IntersectionObserver) {
  for (const { isIntersecting, target } of entries) {
    if (!isIntersecting) continue;
    lookout.unobserve(target);
    load(target as HTMLImageElement);
  }
}

function lookoutOf(image: HTMLImageElement) {
  const root = image.closest("[data-scroller]") ?? document;
  const known = lookouts.get(root);
  if (known) return known;
  const lookout = new IntersectionObserver(take, { root, rootMargin: "100%", scrollMargin: "100%" });
  lookouts.set(root, lookout);
  return lookout;
}

const watched = new WeakMap<HTMLImageElement, IntersectionObserver>();

/** Asks for a picture when it is a screen away, also in a strip that scrolls sideways. */
function watch(image: HTMLImageElement) {
  const lookout = lookoutOf(image);
  watched.set(image, lookout);
  lookout.observe(image);
}

function isInSight(image: HTMLImageElement) {
  const { left, top, right, bottom } = image.getBoundingClientRect();
  return right > Math.max(left, 0) && bottom > 0 && left < innerWidth && top < innerHeight;
}

const newcomers: HTMLImageElement[] = [];

/**
 * Looks at the pictures that come together as the frame that shows them is made, when they are laid out anyway: the
 * observer tells a frame too late for those in sight.
 */
function receive(image: HTMLImageElement) {
  if (newcomers.push(image) > 1) return;
  requestAnimationFrame(() => {
    const images = newcomers.splice(0).filter(({ isConnected }) => isConnected); // some pictures have gone again
    const seen = new Set(images.filter(isInSight)); // before any changes, or each would be laid out anew
    for (const image of images) (seen.has(image) ? load : watch)(image);
  });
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
  else receive(image);
  return () => {
    stopWaiting();
    watched.get(image)?.unobserve(image);
  };
}
