import type { PageContext } from "#toolkit/page_context.ts";
import { Modal } from "./modal.tsx";

/** Asks before something is gone for good. */
export function confirmDelete(context: PageContext, question: string, remove: () => unknown) {
  const deletion = {
    text: "删除",
    color: "var(--primary1)",
    onTap(sheet: PageContext) {
      sheet.close();
      remove();
    },
  };
  void Modal.actionSheet(context, [deletion], { title: question });
}
