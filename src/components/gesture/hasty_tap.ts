import { type MouseEvent, useLayoutEffect, useRef } from "react";

/** For so long after a tap nobody has read yet what the control says now, in milliseconds. */
const UNREAD = 400;

/**
 * For a control that says something else after a tap: gives what tells of a tap whether it came so soon after the change
 * that it was meant for what stood there before. Of taps in quick succession all are.
 */
export function useHastyTap(label: string | undefined) {
  const isTapped = useRef(false);
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  useLayoutEffect(() => {
    if (isTapped.current) changedAt.current = performance.now();
    isTapped.current = false;
  }, [label]);
  return ({ detail, timeStamp }: MouseEvent) => {
    const isHasty = detail > 0 && timeStamp - changedAt.current < UNREAD; // a key has no detail
    if (isHasty) changedAt.current = timeStamp;
    else isTapped.current = true;
    return isHasty;
  };
}
