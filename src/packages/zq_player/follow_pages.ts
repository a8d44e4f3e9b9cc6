import { flushSync } from "react-dom";
import { followTouch } from "#toolkit/follow_touch.ts";
import { withoutSnapping } from "#toolkit/without_snapping.ts";

interface PageFollower {
  /** The pages are on their way to this one, and no finger holds them. */
  onArrive(page: number): void;
  /** They stand still, or a finger is about to move them on: the time to get the next ones ready. */
  onRest(): void;
}

const STILL = 120;

/** Tells where the reader has swiped pages to that lie below each other. */
export function followPages(pager: HTMLElement, { onArrive, onRest }: PageFollower) {
  const listeners = new AbortController();
  const { signal } = listeners;
  let isTouched = false;
  /** Since the last arrival. */
  let hasMoved = false;
  let distance = 0;
  let arrived = 0;
  let rest: ReturnType<typeof setTimeout> | undefined;

  const endRest = () => {
    clearTimeout(rest);
    rest = undefined;
  };
  const arrive = (page: number) => {
    hasMoved = false;
    arrived = page;
    onArrive(page);
  };
  const look = () => {
    if (!pager.clientHeight) return;
    const position = pager.scrollTop / pager.clientHeight;
    const page = Math.round(position);
    const before = distance;
    distance = Math.abs(position - page);
    if (!isTouched && hasMoved && (!distance || distance < before)) arrive(page);
  };
  const prepare = () => withoutSnapping(pager, () => flushSync(onRest));
  const settle = () => {
    rest = undefined;
    if (isTouched) return;
    const page = Math.round(pager.scrollTop / pager.clientHeight);
    if (page !== arrived) arrive(page); // the pager was on its way to another page
    prepare();
  };
  const awaitRest = () => {
    clearTimeout(rest);
    rest = setTimeout(settle, STILL);
  };
  const onScroll = () => {
    if (isTouched || !rest) hasMoved = true;
    look();
    awaitRest();
  };
  const onTouch = () => {
    isTouched = true;
    if (rest) prepare();
    endRest();
  };
  const onLift = () => {
    isTouched = false;
    look();
    if (rest) awaitRest(); // the pages are only about to move to their place
  };
  pager.addEventListener("scroll", onScroll, { passive: true, signal });
  followTouch(pager, { onTouch, onLift }, signal);
  return () => {
    listeners.abort();
    endRest();
  };
}
