import { useSyncExternalStore } from "react";

/** The height of the soft keyboard; 0 while it is away, and where the web view itself makes room for it. */
const height = () => Math.max(0, Math.round(innerHeight - (window.visualViewport?.height ?? innerHeight)));

/** How much of the page's bottom it covers: less than its height where the system has moved the page up. */
const inset = () => Math.max(0, height() - Math.round(window.visualViewport?.offsetTop ?? 0));

function subscribe(onChange: () => void) {
  window.visualViewport?.addEventListener("resize", onChange);
  window.visualViewport?.addEventListener("scroll", onChange);
  return () => {
    window.visualViewport?.removeEventListener("resize", onChange);
    window.visualViewport?.removeEventListener("scroll", onChange);
  };
}

export const useKeyboardHeight = () => useSyncExternalStore(subscribe, height);
export const useKeyboardInset = () => useSyncExternalStore(subscribe, inset);
