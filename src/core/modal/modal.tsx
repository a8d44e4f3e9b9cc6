import type { ComponentType, ReactNode } from "react";
import { callKeyboard, dismissKeyboard } from "#core/keyboard/call_keyboard.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { ActionSheet, type ActionSheetItemProps } from "./action_sheet.tsx";
import { Alert } from "./alert.tsx";
import { BottomSheet, type BottomSheetOptions, showModalBottomSheet } from "./bottom_sheet.tsx";
import { Dialog, type DialogOptions } from "./dialog.tsx";
import type { InputSheetController } from "./input_sheet_controller.ts";
import { type ModalBuilder, openPopup } from "./modal_builder.ts";

/** Modal dialogs and bottom sheets. Each resolves with the value that it is closed with, or with nothing. */
export class Modal {
  /** The view of the input sheet. It stands on components of higher layers, so start-up hands it in. */
  static InputSheet: ComponentType<{ controller: InputSheetController }> & { preload?: () => void };

  /** A centred dialog over the whole application, or over this page's container without `useRootNavigator`. */
  static dialog<T>(
    builder: ModalBuilder,
    context: PageContext,
    { useRootNavigator = true, isForAnyone, ...options }: DialogOptions & { useRootNavigator?: boolean } = {},
  ) {
    const content = <Dialog builder={builder} {...options} />;
    const navigator = useRootNavigator ? context.root : undefined;
    return openPopup<T>(context, { look: "dialog", content }, { isForAnyone, navigator });
  }

  /** A dialog with a title, a text or a field, and buttons, which close it themselves. */
  static alert<T>(
    buttonsBuilder: ModalBuilder,
    context: PageContext,
    title: string,
    { content, width, ...options }: DialogOptions & { content?: ReactNode; width?: Size } = {},
  ) {
    const builder = (inside: PageContext) => (
      <Alert title={title} content={content} width={width} buttons={buttonsBuilder(inside)} />
    );
    return Modal.dialog<T>(builder, context, { label: title, closeable: false, ...options });
  }

  /** Content at the bottom of the page. */
  static bottomSheet<T>(builder: ModalBuilder, context: PageContext, options: BottomSheetOptions = {}) {
    return showModalBottomSheet<T>(context, <BottomSheet builder={builder} {...options} />, options);
  }

  /** A sheet for writing text, for example a comment. The keyboard comes up with it. One with a draft looks after its reader. */
  static inputSheet<T>(context: PageContext, controller: InputSheetController) {
    if (context.isGone) dismissKeyboard();
    else callKeyboard();
    return showModalBottomSheet<T>(context, <Modal.InputSheet controller={controller} />, {
      isForAnyone: !!controller.fields.draft,
    });
  }

  /** A list of choices at the bottom of the page, with a row that cancels. */
  static actionSheet<T>(
    context: PageContext,
    items: readonly ActionSheetItemProps[],
    { title }: { title?: string } = {},
  ) {
    return Modal.bottomSheet<T>(() => <ActionSheet items={items} title={title} />, context, { label: title });
  }
}
