import { observer } from "mobx-react-lite";
import { type CSSProperties, type ReactNode, useRef } from "react";
import { useKeyboardInset } from "#core/keyboard/keyboard_height.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./bottom_sheet.module.css";
import { type ModalBuilder, openPopup, type PopupOptions } from "./modal_builder.ts";
import { useDragToRight } from "./use_drag_to_right.ts";

/** Slides a view as large as the page up from its bottom. */
export function showModalBottomSheet<T>(context: PageContext, view: ReactNode, options?: PopupOptions) {
  // The frame slides also when the view is still to load.
  return openPopup<T>(context, { look: "sheet", content: <div className={css.frame}>{view}</div> }, options);
}

export interface BottomSheetOptions extends PopupOptions {
  /** What it is about, for screen readers. */
  label?: string;
  closeOnDragToRight?: boolean;
  closeOnTapBackdrop?: boolean;
  /** Called after a tap above the content or a drag to the right; with it, such a tap always closes the sheet. */
  onCancel?: () => void;
  /** Keeps the content clear of the phone's bottom and side edges. */
  withSafeArea?: boolean;
}

export const BottomSheet = observer(function BottomSheet(props: BottomSheetOptions & { builder: ModalBuilder }) {
  const {
    builder,
    label,
    closeOnDragToRight = false,
    closeOnTapBackdrop = true,
    onCancel,
    withSafeArea = true,
  } = props;
  const context = usePageContext();
  const sheet = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const style = { "--keyboard": `${useKeyboardInset()}px` } as CSSProperties;
  const cancel = () => {
    context.goBack();
    onCancel?.();
  };
  useDragToRight(closeOnDragToRight, sheet, content, cancel);
  return (
    <div ref={sheet} className={css.sheet} style={style}>
      {(closeOnTapBackdrop || onCancel) && (
        <button type="button" className={css.backdrop} aria-label="关闭" onClick={cancel} />
      )}
      <div
        ref={content}
        className={`${css.content} ${withSafeArea ? css.safe : ""}`}
        role="dialog"
        aria-modal="true"
        aria-label={label}
        tabIndex={-1}
      >
        {builder(context)}
      </div>
    </div>
  );
});
