/*
 * Fits the shared comment page to comments on characters: it supplies the requests, the fields to
 * show and the complaint data, and leaves paging and writing to `CommentPage`. An answer to the
 * comment itself goes out with type 1, the comment's author and an empty `replyId`. An answer to
 * another answer goes out with type 2, that answer's author, id and nickname. Likes go through
 * `roleLikes`.
 */
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentMenu } from "#components/comment/comment_menu.tsx";
import { type CommentBarProps, CommentPage } from "#components/comment/comment_page.tsx";
import { ReportedReply } from "#components/comment/reported_reply.tsx";
import { PostToolBar } from "#components/post_toolbar/post_toolbar.tsx";
import { buildOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { api } from "./services/api.ts";
import { roleLikes } from "./services/likes.ts";

const FIELDS = fieldsOf("membership", "author", "fansLevel", "expLevel", "better");
/**
 * Answers have their like in the row; the comment has its own in `Bar`.
 */
const REPLY_FIELDS = fieldsOf("like", "membership", "expLevel", "fansLevel", "author", "better");
const tellRefusal = buildOnError({});

interface RoleCommentsDetailScreenProps {
  roleId: string;
  commentId: string;
  /** The answer that it was opened for. */
  currentId: string;
}

/** A comment on a character with its answers. */
export default function RoleCommentsDetailScreen({ roleId, commentId, currentId }: RoleCommentsDetailScreenProps) {
  // The shared part of both complaints. Each use adds its own `subType`, and the comment's menu
  // also adds the id.
  const complaint = { extra: roleId, isForGuests: true };
  // `currentId` goes with each page, not just the first. The menu uses this too, and takes only
  // the comment from page 1.
  const load = (pageIndex: number) => api.getCommentDetail(roleId, commentId, currentId, pageIndex);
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
      menu={(comment) => (
        <CommentMenu
          comment={comment}
          kind="roleCnt"
          load={async () => (await load(1)).data.comment}
          remove={() => api.deleteComment(roleId, commentId)}
          complaint={{ id: commentId, ...complaint, subType: "117" }}
        />
      )}
      load={load}
      tellFailure={tellRefusal}
      answer={({ content }, comment, reply) =>
        api.commentReply({
          roleId,
          commentId: reply?.commentId ?? commentId,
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

/**
 * Kept outside the screen so that its identity is stable; a component made anew in each render
 * would be remounted each time. The comment can be absent, and then the reported id is empty.
 */
const Bar = ({ comment, onWrite, onLike, ...likes }: CommentBarProps) => (
  <PostToolBar
    type="comment_like"
    data={new ReportableData({ elementType: "commentid", elementId: comment?.commentId ?? "" })}
    onComment={onWrite}
    onLike={async (state) => onLike(state)}
    {...likes}
  />
);
