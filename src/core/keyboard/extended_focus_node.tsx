import { reaction } from "mobx";
import { type ReactNode, type RefObject, useEffect } from "react";
import { lifecycle } from "#toolkit/lifecycle.ts";

interface ExtendedFocusNodeProps {
  field: RefObject<HTMLElement | null>;
  children: ReactNode;
}

/**
 * Around a text field: takes its focus, and with it the keyboard, while the reader is on a screen of the app or in another
 * app, and gives it back. It stays while the field has only scrolled away, as the keyboard that opens may push it there.
 */
export function ExtendedFocusNode({ field, children }: ExtendedFocusNodeProps) {
  useEffect(() => {
    let hadFocus = false;
    return reaction(
      () => lifecycle.get() === "resumed",
      (isBack) => {
        if (isBack && hadFocus) field.current?.focus({ preventScroll: true });
        hadFocus = !isBack && field.current === document.activeElement;
        if (hadFocus) field.current?.blur();
      },
    );
  }, [field]);
  return children;
}
