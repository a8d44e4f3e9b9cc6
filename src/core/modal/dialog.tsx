import { observer } from "mobx-react-lite";
import type { CSSProperties } from "react";
import { useKeyboardInset } from "#core/keyboard/keyboard_height.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./dialog.module.css";
import type { ModalBuilder, PopupOptions } from "./modal_builder.ts";

export interface DialogOptions extends PopupOptions {
  /** What it is about, for screen readers. */
  label?: string;
  /** Shows a round close button under the content. */
  closeable?: boolean;
  /** The gap between the two, in running pixels. */
  closeButtonOffset?: number;
  closeOnTapBackdrop?: boolean;
  /** Takes the place of closing when the close button is tapped. */
  onClose?: (context: PageContext) => void;
}

export const Dialog = observer(function Dialog(props: DialogOptions & { builder: ModalBuilder }) {
  const { builder, label, closeable = true, closeButtonOffset, closeOnTapBackdrop = false, onClose } = props;
  const context = usePageContext();
  const style = { "--keyboard": `${useKeyboardInset()}px` } as CSSProperties;
  const close = () => void context.goBack();
  return (
    <div className={css.dialog} style={style}>
      {closeOnTapBackdrop && <button type="button" className={css.barrier} aria-label="关闭" onClick={close} />}
      <div className={css.frame} role="dialog" aria-modal="true" aria-label={label} tabIndex={-1}>
        {builder(context)}
        {closeable && (
          <button
            type="button"
            className={css.close}
            style={{ marginTop: closeButtonOffset }}
            aria-label="关闭"
            onClick={() => (onClose ? onClose(context) : close())}
          >
            <svg viewBox="0 0 12 12" fill="none" stroke="currentColor" aria-hidden="true">
              <path d="m1 1 10 10M11 1 1 11" strokeWidth="1.5" strokeLinecap="round" />
            </svg>
          </button>
        )}
      </div>
    </div>
  );
});
