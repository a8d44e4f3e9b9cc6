/*
 * Fits the general comment page to a review of a book by supplying its requests, its menu and the
 * way out after a deletion. An answer to the review itself is sent with 1 and an empty user id; an
 * answer to another answer is sent with 2, that user's id and the answer's own `commentId`, or the
 * review's if it has none.
 */
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentMenu } from "#components/comment/comment_menu.tsx";
import { CommentPage } from "#components/comment/comment_page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "./services/api.ts";
import { bookLikes } from "./services/likes.ts";

const FIELDS = fieldsOf("membership", "expLevel", "fansLevel", "author", "better", "level", "decorateBg");

interface CommentDetailScreenProps {
  bookId: string;
  commentId: string;
  /** The answer that it was opened for; "0": none. */
  currentId: string;
  /** "1": the list of reviews lies below. */
  fromList?: string;
}

/** A review of a book with its answers. */
export default function CommentDetailScreen({ bookId, commentId, currentId, fromList }: CommentDetailScreenProps) {
  const context = usePageContext();
  const navigate = useNavigate();
  // Pages count from 1. The menu uses the same function with page 1 to fetch the review afresh.
  const load = (pageIndex: number) => api.getCommentDetail(bookId, commentId, currentId, pageIndex);
  // Runs once the review is deleted. If the list lies below, closing this page is enough;
  // otherwise the list takes this page's place, so that going back does not lead to the deleted
  // review. That replacement happens only while this page is in front, since it could otherwise
  // replace another one.
  const leave = () => {
    if (fromList === "1") context.close();
    else if (context.isInFront) navigate(`/book/${bookId}/comments`, { replace: true });
  };
  return (
    <CommentPage
      title="评论详情"
      commentId={commentId}
      fields={FIELDS}
      hasFloors
      data={new ReportableData({ eventType: "P", page: "commentdetail" })}
      maxLength={2000}
      complaint={{ extra: bookId, subType: "2" }}
      menu={(comment) =>
        comment && (
          <CommentMenu
            comment={comment}
            kind="bookCnt"
            load={async () => (await load(1)).data.comment}
            remove={() => api.deleteComment(commentId)}
            warning="删除这条评论，其他回复也会被删除"
            onDeleted={leave}
            complaint={{ id: commentId, extra: bookId, subType: "1" }}
          />
        )
      }
      load={load}
      answer={(text, _, reply) =>
        api.addNewReply(bookId, reply?.commentId ?? commentId, reply?.userInfo.userId ?? "", reply ? 2 : 1, text)
      }
      deleteReply={({ replyId = "" }) => api.deleteReply(replyId)}
      likeComment={bookLikes.comment}
      likeReply={bookLikes.reply}
    />
  );
}
