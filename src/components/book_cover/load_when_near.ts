const loaded = new Set<string>();
const NOTHING = "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'/>";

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

/** In place of the browser's sign for a broken picture. */
function showNothing(image: HTMLImageElement) {
  image.onload = null;
  image.src = NOTHING;
}

/**
 * A `ref` for a picture whose address is its `data-src`: loads it when it comes near the screen, and at once when it was
 * there before.
 */
export function loadWhenNear(image: HTMLImageElement) {
  const src = image.dataset.src!;
  image.onload = () => loaded.add(src);
  image.onerror = () => showNothing(image);
  if (loaded.has(src)) load(image);
  else {
    screen ??= new IntersectionObserver(take, { root: document, rootMargin: "100%", scrollMargin: "100%" });
    screen.observe(image);
  }
  return () => screen?.unobserve(image);
}
