import { defaultOnError } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { getCurrentUserId } from "#core/user/user.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { Comment } from "./comment.ts";
import type { Reply } from "./reply.ts";

interface Offers {
  /** On a post: whether it is the reader's, who may then also delete what others have written there. */
  isHost?: boolean;
  /** Deletes it, for the reader who has written it. */
  remove: () => Promise<unknown>;
  /** Opens the form for reporting it, for all others. */
  report: () => void;
}

/** Whether the reader has written it. What was loaded before they logged in doesn't say so in `isOwn`. */
const isReaders = async ({ isOwn, userInfo: { userId } }: Comment | Reply) =>
  isOwn === 1 || (!!userId && userId === (await getCurrentUserId()));

/** What is deleted, or about to be: a second tap on a slow network would count it twice, or bring an error. */
const leaving = new WeakSet<Comment | Reply>();

async function deleteOnce(words: Comment | Reply, remove: () => Promise<unknown>) {
  if (leaving.has(words)) return;
  leaving.add(words);
  try {
    await remove();
    Toast.show("删除成功");
  } catch (error) {
    leaving.delete(words);
    defaultOnError(error);
  }
}

/** What can be done with a comment or an answer that is held. */
export async function offerFor(context: PageContext, words: Comment | Reply, { isHost, remove, report }: Offers) {
  const deletion = {
    text: "删除",
    color: "var(--primary1)",
    onTap(sheet: PageContext) {
      sheet.close();
      void deleteOnce(words, remove);
    },
  };
  const complaint = {
    text: "举报",
    onTap(sheet: PageContext) {
      sheet.close();
      report();
    },
  };
  const isOwn = await isReaders(words);
  const isForReport = words.isOwn === 0 || isHost !== undefined; // with any other `isOwn` only what is said on posts
  const items = [(isOwn || isHost) && deletion, !isOwn && isForReport && complaint];
  await Modal.actionSheet(
    context,
    items.filter((item) => !!item),
  );
}
