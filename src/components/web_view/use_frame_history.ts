import { useEffect, useEffectEvent } from "react";

/**
 * A frame shares the history of this window. A step of our own below the frame's makes every way back end there: it closes
 * the page, and never leads out of the module.
 */
export function useFrameHistory(isFramed: boolean, close: () => void) {
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (!isFramed) return;
    const ownStep = `web view ${Math.random()}`;
    history.pushState(ownStep, "");
    const follow = ({ state }: PopStateEvent) => {
      if (state === ownStep) return; // back from a web page above this one
      removeEventListener("popstate", follow);
      leave();
    };
    addEventListener("popstate", follow);
    return () => removeEventListener("popstate", follow);
  }, [isFramed]);
}
