import { type ReactNode, type RefObject, useRef } from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";

interface ExtendedFocusNodeProps {
  field: RefObject<HTMLElement | null>;
  children: ReactNode;
}

/** Around a text field: takes its focus, and with it the keyboard, while it is out of sight, and gives it back. */
export function ExtendedFocusNode({ field, children }: ExtendedFocusNodeProps) {
  const hadFocus = useRef(false);
  const store = () => {
    hadFocus.current = field.current === document.activeElement;
    if (hadFocus.current) field.current?.blur();
  };
  const restore = () => {
    if (hadFocus.current) field.current?.focus({ preventScroll: true });
    hadFocus.current = false;
  };
  return (
    <VisibilityWrapper onVisible={restore} onInvisible={store}>
      {children}
    </VisibilityWrapper>
  );
}
