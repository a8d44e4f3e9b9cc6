import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentPage } from "#components/comment/comment_page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { api } from "./services/api.ts";
import { bookLikes } from "./services/likes.ts";

const FIELDS = fieldsOf("authorwords", "level");

interface AuthorCommentDetailScreenProps {
  bookId: string;
  chapterId: string;
  commentId: string;
}

/** What an author says of a chapter, with the readers' answers. */
export default function AuthorCommentDetailScreen({ bookId, chapterId, commentId }: AuthorCommentDetailScreenProps) {
  const chapter = { bookId, chapterId };
  const page = { page: "authorcomment", pageId: bookId, module: chapterId, elementId: commentId };
  return (
    <CommentPage
      title="作家的话"
      commentId={commentId}
      fields={FIELDS}
      data={new ReportableData({ eventType: "P", ...page })}
      beginsWithReplies
      namesTaps
      isBarLate
      maxLength={500}
      complaint={{ extra: chapterId, subType: "1120" }}
      load={(pageIndex) => api.getAuthorCommentDetail(chapter, commentId, pageIndex)}
      answer={(text, { userInfo }, reply) =>
        api.replyAuthorComment({
          ...chapter,
          ...text,
          commentId: reply?.commentId ?? commentId,
          type: reply ? 2 : 1,
          userId: (reply?.userInfo ?? userInfo).userId,
          replyId: reply?.replyId,
          replyNickName: reply?.userInfo.nickName,
        })
      }
      deleteReply={({ replyId = "" }) => api.deleteAuthorCommentReply(chapter, replyId)}
      likeComment={(comment, state) => bookLikes.authorsWords(chapter, comment, state)}
      likeReply={(reply, state) => bookLikes.authorsWordsReply(chapter, commentId, reply, state)}
    />
  );
}
