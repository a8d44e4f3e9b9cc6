import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentMenu } from "#components/comment/comment_menu.tsx";
import { CommentPage } from "#components/comment/comment_page.tsx";
import { reportComment } from "#components/comment/report.ts";
import { commentCntStore, commentStore } from "#components/comment/store.ts";
import { Application } from "#core/application.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { whoWrites } from "#core/user/user.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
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
export function CommentDetailScreen({ bookId, commentId, currentId, fromList }: CommentDetailScreenProps) {
  const context = usePageContext();
  const remove = async ({ userInfo: { userId } }: Comment) => {
    await api.deleteComment(commentId);
    Toast.show("删除成功");
    if (fromList === "1") context.close();
    else {
      commentCntStore.count(userId, "bookCnt", -1);
      void Application.router.navigateTo(context, `/book/${bookId}/comments`, { replace: true });
    }
    commentStore.update(commentId, { isDeleted: true });
  };
  const askToRemove = (comment: Comment) => {
    const deletion = {
      text: "删除",
      color: "var(--primary1)",
      onTap(sheet: PageContext) {
        sheet.close();
        remove(comment).catch(defaultOnError);
      },
    };
    void Modal.actionSheet(context, [deletion], { title: "删除这条评论，其他回复也会被删除" });
  };
  const menu = (comment?: Comment) => {
    if (!comment) return;
    const isOwn = comment.isOwn !== 0;
    const act = async () => {
      if (!(await whoWrites({ withKeyboard: false }))) return;
      if (isOwn) askToRemove(comment);
      else reportComment({ id: commentId, extra: bookId, subType: "1" });
    };
    return <CommentMenu isOwn={isOwn} onTap={() => void act()} />;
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
      menu={menu}
      load={(pageIndex) => api.getCommentDetail(bookId, commentId, currentId, pageIndex)}
      answer={(text, _, reply) =>
        api.addNewReply(bookId, reply?.commentId ?? commentId, reply?.userInfo.userId ?? "", reply ? 2 : 1, text)
      }
      deleteReply={({ replyId = "" }) => api.deleteReply(replyId)}
      likeComment={bookLikes.comment}
      likeReply={bookLikes.reply}
    />
  );
}
