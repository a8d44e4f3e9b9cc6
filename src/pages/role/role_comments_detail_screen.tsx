import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentMenu } from "#components/comment/comment_menu.tsx";
import { type CommentBarProps, CommentPage } from "#components/comment/comment_page.tsx";
import { reportComment } from "#components/comment/report.ts";
import { ReportedReply } from "#components/comment/reported_reply.tsx";
import { ScrollerRefreshEvent } from "#components/events/scroller_refresh_event.ts";
import { PostToolBar } from "#components/post_toolbar/post_toolbar.tsx";
import { Application } from "#core/application.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { whoWrites } from "#core/user/user.ts";
import { api } from "./services/api.ts";
import { roleLikes } from "./services/likes.ts";

const FIELDS = fieldsOf("membership", "author", "fansLevel", "expLevel", "better");
const REPLY_FIELDS = fieldsOf("like", "membership", "expLevel", "fansLevel", "author", "better");

interface RoleCommentsDetailScreenProps {
  roleId: string;
  commentId: string;
  /** The answer that it was opened for. */
  currentId: string;
}

/** A comment on a character with its answers. */
export function RoleCommentsDetailScreen({ roleId, commentId, currentId }: RoleCommentsDetailScreenProps) {
  const complaint = { extra: roleId, isForGuests: true };
  const remove = async () => {
    await api.deleteComment(roleId, commentId);
    Toast.show("删除成功");
    Application.eventBus.fire(new ScrollerRefreshEvent());
  };
  const report = async () => {
    if (await whoWrites({ withKeyboard: false })) reportComment({ id: commentId, ...complaint, subType: "117" });
  };
  const menu = (comment?: Comment) => {
    const isOwn = comment?.isOwn === 1;
    return <CommentMenu isOwn={isOwn} onTap={() => (isOwn ? remove() : report()).catch(defaultOnError)} />;
  };
  return (
    <CommentPage
      title="角色评论详情"
      commentId={commentId}
      fields={FIELDS}
      replyFields={REPLY_FIELDS}
      Item={ReportedReply}
      Bar={Bar}
      data={new ReportableData({ eventType: "P", page: "rolecommentdetail", pageId: commentId })}
      beginsWithReplies
      maxLength={2000}
      isPlain
      complaint={{ ...complaint, subType: "1117" }}
      menu={menu}
      load={(pageIndex) => api.getCommentDetail(roleId, commentId, currentId, pageIndex)}
      answer={({ content }, comment, reply) =>
        api.commentReply({
          roleId,
          commentId: (reply ?? comment).commentId,
          content,
          type: reply ? 2 : 1,
          userId: (reply ?? comment).userInfo.userId ?? "",
          replyId: reply?.replyId ?? "",
          replyNickName: reply?.userInfo.nickName ?? "",
        })
      }
      deleteReply={({ replyId = "" }) => api.deleteReply(roleId, replyId)}
      likeComment={(comment, state) => roleLikes.comment(roleId, comment, state)}
      likeReply={(reply, state) => roleLikes.reply(roleId, reply, state)}
    />
  );
}

/** Before the comment is there, the bar can be seen and does nothing. */
const Bar = ({ comment, onWrite, onLike, ...likes }: CommentBarProps) => (
  <div inert={!comment}>
    <PostToolBar
      type="comment_like"
      data={new ReportableData({ elementType: "commentid", elementId: comment?.commentId ?? "" })}
      onComment={onWrite}
      onLike={async (state) => onLike(state)}
      {...likes}
    />
  </div>
);
