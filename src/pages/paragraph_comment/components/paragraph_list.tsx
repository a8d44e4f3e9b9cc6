/*
 * Shows a paragraph's comments and ties each to answering, liking, deleting and reporting. The
 * loader fetches a page, puts the hot comments into the first one and keeps the sheet informed:
 * its counts are loaded along with page one, and reading starts once a page has arrived. The other
 * way round, the sheet receives `showNewest`, through which its holders can have the list loaded
 * anew.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { commentItemApi } from "#components/comment/api.ts";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { ParagraphCommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { deleteComment } from "#components/comment/deletion.ts";
import { likes } from "#components/comment/likes.ts";
import { keyOfComment, useComments } from "#components/comment/lists.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import { reportComment } from "#components/comment/report.ts";
import { ReportedComment } from "#components/comment/reported_comment.tsx";
import type { LikeState } from "#components/like_button/like_button.tsx";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { orTell } from "#core/http/on_error.ts";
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

interface Answer {
  hotCommentList: readonly Comment[];
  items: readonly Comment[];
}

/** The comments that are liked most stand at the head, and above them what the reader has just written. */
function withHot({ hotCommentList, items }: Answer, hasWritten: boolean) {
  // The mark lets a row know that it stands among the hot ones.
  const hot = hotCommentList.map((comment) => comment.copyWith({ isHotComment: 1 }));
  // At most one comment is lifted above the hot ones. With items [own, b, c] and hot [h], the
  // result is [own, h, b, c] after writing and [h, own, b, c] otherwise. An empty page gives 0,
  // and the hot ones stand alone.
  const own = hasWritten && items[0]?.isOwn === 1 ? 1 : 0;
  return [...items.slice(0, own), ...hot, ...items.slice(own)];
}

interface ParagraphListProps {
  sheet: ParagraphSheet;
  onClose: () => void;
}

/** What readers say of a paragraph. */
export const ParagraphList = observer(function ParagraphList({ sheet, onClose }: ParagraphListProps) {
  const context = usePageContext();
  const { bookId, chapterId } = sheet.place;
  const { frame, items, anchor, showAnew } = useComments(async (load) => {
    // Pages count from 1. Hot comments are merged into the first page alone, or they would come
    // again with each further page.
    const isFirst = load.pageIndex === 1;
    // Not awaited, so the list doesn't wait for the counts, nor do the counts wait for the list.
    if (isFirst) void sheet.load();
    // If this throws, `startReading` below is not reached: reading begins with comments that have
    // arrived.
    const { data } = await orTell(api.getParagraphCommentList(sheet.place, load.pageIndex), load.signal, load.tell);
    sheet.startReading();
    // What else the answer holds goes through unchanged; `items` must come after the spread to
    // replace the service's own.
    return { ...data, items: isFirst ? withHot(data, sheet.hasWritten) : data.items };
  });
  // Without a list of dependencies this runs after each render, so the sheet holds the latest
  // `showAnew` and not one from an earlier render.
  useEffect(() => {
    sheet.showNewest = () => void showAnew();
  });

  const controllerOf = (comment: Comment) => {
    const { commentId } = comment;
    // The request is made inside the function, so building a row's controller deletes nothing; it
    // starts when the offer calls `remove`.
    const remove = () => {
      const request = commentItemApi.deleteChapterComment({ bookId, chapterId, commentId });
      return deleteComment(comment.copyWith(sheet.place), "chapterCnt", request);
    };
    // The common controller is spread first, so the handlers below win over its own of the same
    // name.
    return {
      ...commentController(context, comment, { disabledCommentId: commentId }),
      onTap: () => void answerComment(context, sheet, comment),
      // The like is given the comment together with the book's id from the sheet's place.
      onLike: (state: LikeState) => likes.chapterComment(comment.copyWith({ bookId }), state),
      onLongTap: () =>
        offerFor(context, comment, {
          remove,
          report: () => reportComment({ id: commentId, extra: bookId, subType: "7" }),
        }),
    };
  };
  return (
    <Scroller
      {...frame}
      footer={undefined}
      enablePullDown={false}
      lead={
        <>
          <PullToClose onClose={onClose} />
          {anchor}
        </>
      }
      empty={ScrollerEmpty.normal("给大佬递沙发(づ￣3￣)づ╭❤～")}
    >
      <LazyList items={items} itemSize={130}>
        {(comment) => (
          <ReportedComment
            key={keyOfComment(comment)}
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
});
