/*
 * Shows the post toolbar in two of its types, with fixed ids and a comment action that merely
 * raises a toast.
 */
import { PostToolBar } from "#components/post_toolbar/post_toolbar.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { Sample } from "../components/sample.tsx";

export default function PostToolbars() {
  // Shared by both toolbars, so a tap on either gives the same visible answer without opening an
  // editor.
  const write = () => Toast.show("写评论");
  return (
    <>
      <Sample title="comment_redbean_gift" isWide>
        <PostToolBar type="comment_redbean_gift" bookId="10086" roleId="7" onComment={write} />
      </Sample>
      <Sample title="comment_like" isWide>
        <PostToolBar type="comment_like" bookId="10086" likeCount={12} onComment={write} />
      </Sample>
    </>
  );
}
