import { useEffect } from "react";
import { commentItemApi } from "#components/comment/api.ts";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { ParagraphCommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { likes } from "#components/comment/likes.ts";
import { loadOrTell } from "#components/comment/load_or_tell.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import { reportComment } from "#components/comment/report.ts";
import { ReportedComment } from "#components/comment/reported_comment.tsx";
import { commentStore } from "#components/comment/store.ts";
import type { LikeState } from "#components/like_button/like_button.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { Loading } from "#core/modal/loading.tsx";
import { api } from "#pages/book_comment/services/api.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { ParagraphSheet } from "../services/paragraph_sheet.ts";
import { answerComment } from "../services/write.ts";
import { PullToClose } from "./pull_to_close.tsx";

const FIELDS = fieldsOf(
  "like",
  "fansLevel",
  "membership",
  "author",
  "better",
  "subReplyList",
  "authorLike",
  "decorateBg",
);
const REPLY_FIELDS = fieldsOf("like", "fansLevel", "membership", "author", "authorLike", "replyShowInputModel");

/** A comment that many like stands at the head, and once more in its own place. */
const keyOf = ({ commentId, isHotComment }: Comment) => `${commentId} ${isHotComment}`;

interface ParagraphListProps {
  sheet: ParagraphSheet;
  onClose: () => void;
}

/** What readers say of a paragraph, the comments that are liked most at its head. */
export function ParagraphList({ sheet, onClose }: ParagraphListProps) {
  const context = usePageContext();
  const { bookId, chapterId, isVipChapter } = sheet.place;

  const { frame, items, setItems } = useScrollerList(
    async (load) => {
      const { data } = await loadOrTell(api.getParagraphCommentList(sheet.place, load.pageIndex), load);
      const hot = load.pageIndex === 1 ? data.hotCommentList : [];
      const items = [...hot.map((comment) => comment.copyWith({ isHotComment: 1 })), ...data.items];
      commentStore.keep(items);
      void hibridge.invoke("/reader/startReadParagraph", { bookId, chapterId, isVipChapter });
      return { ...data, items };
    },
    { isTimed: true, idOf: (comment) => keyOf(comment) },
  );

  useEffect(() => {
    sheet.showNewest = () => {
      frame.controller.goToStart?.();
      const hide = Loading.show(context);
      void frame.controller.requestRefresh({ needMove: false }).finally(hide);
    };
  });

  const controllerOf = (comment: Comment) => ({
    ...commentController(context, comment, { disabledCommentId: comment.commentId }),
    onTap: () => void answerComment(context, sheet, comment),
    onLike: (state: LikeState) => likes.chapterComment(comment.copyWith({ bookId }), state),
    onLongTap: () =>
      offerFor(context, comment, {
        async remove() {
          const { commentId } = comment;
          await commentItemApi.deleteChapterComment({ bookId, chapterId, commentId });
          commentStore.update(commentId, { isDeleted: true });
          setItems((items) => items.filter((item) => item.commentId !== commentId));
          sheet.countComment(-1);
        },
        report: () => reportComment({ id: comment.commentId, extra: bookId, subType: "7" }),
      }),
  });

  return (
    <Scroller
      {...frame}
      enablePullDown={false}
      lead={<PullToClose onClose={onClose} />}
      empty={ScrollerEmpty.normal("给大佬递沙发(づ￣3￣)づ╭❤～")}
    >
      <LazyList items={items} itemSize={130}>
        {(comment) => (
          <ReportedComment
            key={keyOf(comment)}
            Item={ParagraphCommentItem}
            comment={comment}
            fields={FIELDS}
            replyFields={REPLY_FIELDS}
            controller={controllerOf(comment)}
            tapData={{ elementType: "reply" }}
          />
        )}
      </LazyList>
    </Scroller>
  );
}
