import type { PageContext } from "#toolkit/page_context.ts";
import { ActionSheet, type ActionSheetItemProps } from "./action_sheet.tsx";
import { Alert } from "./alert.tsx";
import { BottomSheet, type BottomSheetOptions } from "./bottom_sheet.tsx";
import { Dialog, type DialogOptions } from "./dialog.tsx";
import type { ModalBuilder } from "./modal_builder.ts";

/** Everything modal. Each pop-up resolves with the value that it is closed with, or with nothing. */
export class Modal {
  /** A centred dialog over the whole application, or over this page's container without `useRootNavigator`. */
  static dialog<T>(
    builder: ModalBuilder,
    { root, navigator }: PageContext,
    { useRootNavigator = true, ...options }: DialogOptions & { useRootNavigator?: boolean } = {},
  ) {
    const content = <Dialog builder={builder} {...options} />;
    return (useRootNavigator ? root : navigator).push<T>({ look: "dialog", content });
  }

  /** A dialog with a title, a text and buttons, which close it themselves. */
  static alert<T>(
    buttonsBuilder: ModalBuilder,
    context: PageContext,
    title: string,
    { content, closeable = false }: { content?: string; closeable?: boolean } = {},
  ) {
    const builder = (inside: PageContext) => <Alert title={title} content={content} buttons={buttonsBuilder(inside)} />;
    return Modal.dialog<T>(builder, context, { closeable });
  }

  /** Content at the bottom of the page. */
  static bottomSheet<T>(builder: ModalBuilder, { navigator }: PageContext, options: BottomSheetOptions = {}) {
    return navigator.push<T>({ look: "sheet", content: <BottomSheet builder={builder} {...options} /> });
  }

  /** A list of choices at the bottom of the page, with a row that cancels. */
  static actionSheet<T>(
    context: PageContext,
    items: readonly ActionSheetItemProps[],
    { title }: { title?: string } = {},
  ) {
    return Modal.bottomSheet<T>(() => <ActionSheet items={items} title={title} />, context);
  }
}
