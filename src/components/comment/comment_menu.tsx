import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { confirmDelete } from "#core/modal/confirm_delete.ts";
import { Toast } from "#core/modal/toast.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { whoWrites } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Comment } from "./comment.ts";
import css from "./comment_menu.module.css";
import { type CommentKind, deleteComment } from "./deletion.ts";
import { type Complaint, reportComment } from "./report.ts";

interface CommentMenuProps {
  /** Absent until it is known. */
  comment?: Comment;
  kind: CommentKind;
  /** Asks for the comment anew, for a reader who has logged in on the way. */
  load: () => Promise<Comment | undefined>;
  remove: () => Promise<unknown>;
  /** What the reader is asked before. */
  warning?: string;
  /** What the page does once it is deleted; by default it says so. */
  onDeleted?: () => void;
  complaint: Complaint;
}

const isOwn = (comment?: Comment) => !!comment?.isOwn;

/** At the end of the header of a comment's page: deletes the reader's own, and reports all others. */
export function CommentMenu(props: CommentMenuProps) {
  const { comment, kind, load, remove, warning, onDeleted, complaint } = props;
  const context = usePageContext();
  const deletions = useOneAtATime();
  const deleteIt = (comment: Comment) =>
    deletions.run(async () => {
      try {
        await deleteComment(comment, kind, remove());
      } catch (error) {
        return defaultOnError(error);
      }
      Toast.show("删除成功");
      onDeleted?.();
    });
  const tap = async () => {
    if (deletions.isRunning) return; // another question would outlast the comment, and keep its page open
    const actor = await whoWrites({ withKeyboard: false });
    if (!actor) return;
    const known = await actor.theirs(comment, load);
    if (actor.isNew && !known) return; // the comment did not load for them, as they have been told
    if (isOwn(known) !== isOwn(comment)) return; // the menu now says what this reader can do
    if (!known?.isOwn) reportComment(complaint);
    else if (!warning) await deleteIt(known);
    else confirmDelete(context, warning, () => void deleteIt(known));
  };
  return (
    <ActionMenu.w90 actions={[ActionMenu.createAction(() => void tap(), isOwn(comment) ? "删除" : "举报")]}>
      <span className={css.more} role="img" aria-label="更多">
        <SvgIcon name="resources/icons/more.svg" width={ppx(18)} height={ppx(4)} />
      </span>
    </ActionMenu.w90>
  );
}
