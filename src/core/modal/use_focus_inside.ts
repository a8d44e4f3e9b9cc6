import { useLayoutEffect, useRef } from "react";

/** Takes the focus into a pop-up when it opens, unless something in it has taken it already. */
export function useFocusInside<T extends HTMLElement>() {
  const box = useRef<T>(null);
  useLayoutEffect(() => {
    if (!box.current!.contains(document.activeElement)) box.current!.focus({ preventScroll: true });
  }, []);
  return box;
}
