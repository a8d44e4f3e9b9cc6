import { useSyncExternalStore } from "react";

/** The window without a keyboard. Some web views shrink it to make room for one. */
let whole = { width: 0, height: 0 };

function wholeHeight() {
  if (innerWidth !== whole.width || innerHeight > whole.height) whole = { width: innerWidth, height: innerHeight };
  return whole.height;
}

const visible = () => Math.round(window.visualViewport?.height ?? innerHeight);
const height = () => Math.max(0, wholeHeight() - visible());
const inset = () => Math.max(0, innerHeight - visible() - Math.round(window.visualViewport?.offsetTop ?? 0));

function subscribe(onChange: () => void) {
  const heard = new AbortController();
  for (const event of ["resize", "scroll"])
    window.visualViewport?.addEventListener(event, onChange, { signal: heard.signal });
  return () => heard.abort();
}

/** How much of the page's height the reader sees. */
export const useVisibleHeight = () => useSyncExternalStore(subscribe, visible);

/** The height of the soft keyboard; 0 while it is away. */
export const useKeyboardHeight = () => useSyncExternalStore(subscribe, height);

/** How much of the page's bottom the keyboard covers: less where the system has moved or shrunk the page for it. */
export const useKeyboardInset = () => useSyncExternalStore(subscribe, inset);

/** How much lower the window has become for the keyboard. */
export const heightGivenUp = () => wholeHeight() - innerHeight;
