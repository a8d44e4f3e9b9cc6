import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { useKeyboardInset } from "#core/keyboard/keyboard_height.ts";
import css from "./toast.module.css";

interface ToastBodyProps {
  toast: { readonly dismissed: boolean };
  children: ReactNode;
}

/** Fades a toast in and out, in the middle of what the keyboard leaves of the screen. */
export const ToastBody = observer(function ToastBody({ toast, children }: ToastBodyProps) {
  const box = useRef<HTMLDivElement>(null);
  const height = `calc(100% - ${useKeyboardInset()}px)`;
  // As a popover it lies above every dialog, also one of another navigator.
  useLayoutEffect(() => box.current!.showPopover(), []);
  return (
    <div ref={box} popover="manual" className={css.body} style={{ height }} role="alert">
      <div className={css.content} data-dismissed={toast.dismissed || undefined}>
        {children}
      </div>
    </div>
  );
});
