import { useEffect, useEffectEvent } from "react";
import { usePageContext } from "#toolkit/page_context.ts";
import { isKeyboardCalled } from "./call_keyboard.ts";

/**
 * Begins a page with its text field: at once when the tap that opened it has brought the keyboard up, else after this
 * time, in milliseconds, when the page has settled.
 */
export function useFirstFocus(focus: () => void, after: number) {
  const context = usePageContext();
  const begin = useEffectEvent(() => {
    if (context.isInFront) focus();
  });
  useEffect(() => {
    if (isKeyboardCalled()) return begin();
    const timer = setTimeout(begin, after);
    return () => clearTimeout(timer);
  }, [after]);
}
