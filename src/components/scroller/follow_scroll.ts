import { useEffect, useEffectEvent } from "react";
import { useScrollHost } from "./scroll_host.ts";

/** Tells whenever the frame around this component scrolls. Redraw only for what really changes. */
export function useFollowScroll(onScroll: (scroller: HTMLElement) => void) {
  const host = useScrollHost()!;
  const current = useEffectEvent(onScroll);
  useEffect(() => {
    const scroller = host.element.current!;
    const follow = () => current(scroller);
    scroller.addEventListener("scroll", follow, { passive: true });
    return () => scroller.removeEventListener("scroll", follow);
  }, [host]);
}
