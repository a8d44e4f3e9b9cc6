import { followTouch } from "#toolkit/follow_touch.ts";

interface PageFollower {
  /** This page fills most of the screen now. */
  onApproach(page: number): void;
  /** The pages have come to rest, or are so close to it that the next one may begin. */
  onRest(): void;
}

/** The share of a page that may be missing when it counts as arrived: a movement takes long for its last pixels. */
const NEARLY = 0.06;

/** Tells where the reader has swiped pages to that lie below each other. */
export function followPages(pager: HTMLElement, { onApproach, onRest }: PageFollower) {
  const listeners = new AbortController();
  const { signal } = listeners;
  let isTouched = false;
  let hasMoved = false;

  const look = () => {
    if (!pager.clientHeight) return;
    const position = pager.scrollTop / pager.clientHeight;
    const page = Math.round(position);
    const isThere = Math.abs(position - page) < NEARLY;
    onApproach(page);
    if (!isThere) hasMoved = true;
    if (!isThere || isTouched || !hasMoved) return;
    hasMoved = false;
    onRest();
  };
  pager.addEventListener("scroll", look, { passive: true, signal });
  const onTouch = () => {
    isTouched = true;
  };
  const onLift = () => {
    isTouched = false;
    look();
  };
  followTouch(pager, { onTouch, onLift }, signal);
  return () => listeners.abort();
}
