import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import css from "./toast.module.css";

interface ToastBodyProps {
  toast: { readonly dismissed: boolean };
  children: ReactNode;
}

/** Fades a toast in and out, in the middle of the screen. */
export const ToastBody = observer(function ToastBody({ toast, children }: ToastBodyProps) {
  const box = useRef<HTMLDivElement>(null);
  // As a popover it lies above every dialog, also one of another navigator.
  useLayoutEffect(() => box.current!.showPopover(), []);
  return (
    <div ref={box} popover="manual" className={css.body} role="status">
      <div className={css.content} data-dismissed={toast.dismissed || undefined}>
        {children}
      </div>
    </div>
  );
});
