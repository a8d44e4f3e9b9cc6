import { defaultOnError } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import type { PageContext } from "#toolkit/page_context.ts";

interface Offers {
  /** The reader may also delete what others have written here. */
  isHost?: boolean;
  /** Deletes it, for the reader who has written it. */
  remove: () => Promise<unknown>;
  /** Opens the form for reporting it, for all others. */
  report: () => void;
}

/** What can be done with a comment or an answer that is held. */
export function offerFor(context: PageContext, { isOwn }: { isOwn: number }, { isHost, remove, report }: Offers) {
  const deletion = {
    text: "删除",
    color: "var(--primary1)",
    onTap(sheet: PageContext) {
      sheet.close();
      remove().then(() => Toast.show("删除成功"), defaultOnError);
    },
  };
  const complaint = {
    text: "举报",
    onTap(sheet: PageContext) {
      sheet.close();
      report();
    },
  };
  void Modal.actionSheet(context, isOwn === 1 ? [deletion] : isHost ? [deletion, complaint] : [complaint]);
}
