/*
 * Lists the comments on all chapters of a book, with tabs above to change their order.
 * `useComments` holds the order and the loaded rows; choosing a tab calls `show` with the new
 * order, and the loader then receives that order with each page it is asked for. The rows are
 * drawn lazily, and an empty list shows a guide to writing such comments instead.
 */
import { observer } from "mobx-react-lite";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { commentController } from "#components/comment/controller.ts";
import { likes } from "#components/comment/likes.ts";
import { useComments } from "#components/comment/lists.ts";
import { ReportedComment } from "#components/comment/reported_comment.tsx";
import { LazyList, Scroller } from "#components/scroller/scroller.tsx";
import { asset } from "#core/asset.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import css from "./chapter_list.module.css";
import { RECOMMENDED, SortTabs } from "./sort_tabs.tsx";

/**
 * Both cards are asked for because rows from different chapters and paragraphs stand side by side
 * here, and each has to show what it belongs to.
 */
const FIELDS = fieldsOf(
  "chapterCard",
  "paragraphCard",
  "like",
  "expLevel",
  "fansLevel",
  "membership",
  "author",
  "better",
  "subReplyList",
  "decorateBg",
);

/**
 * The list spans chapters, so a row is reported under the `chapterId` of its own comment, not
 * under one given by the page.
 */
function Row({ bookId, comment }: { bookId: string; comment: Comment }) {
  const context = usePageContext();
  return (
    <ReportedComment
      comment={comment}
      fields={FIELDS}
      data={{ module: comment.chapterId, elementType: "commentid" }}
      controller={{
        ...commentController(context, comment, { disabledCommentId: comment.commentId }),
        // This must stand after the spread, or the general controller's `onLike` would win if it
        // has one. The comment is copied with the page's `bookId` first, so that the like carries
        // the book it belongs to whatever the comment itself holds.
        onLike: (state) => likes.chapterComment(comment.copyWith({ bookId }), state),
      }}
    />
  );
}

/** What readers say of a book's chapters and paragraphs. */
export const ChapterList = observer(function ChapterList({ bookId }: { bookId: string }) {
  // The inner `order` is the one the loader is called with, while the outer one is the order now
  // shown in the tabs. Reading the outer one in the loader could ask for the order that the reader
  // has just left.
  const { frame, items, order, show } = useComments(
    async ({ pageIndex, order }) => (await api.getChapterList(bookId, order, pageIndex)).data,
    { order: RECOMMENDED },
  );
  // `as const` keeps "P" a literal type instead of widening it to any string.
  const data = { eventType: "P", page: "allchaptercommentlist", pageType: "commentlist", pageId: bookId } as const;
  return (
    <Reportable data={new ReportableData(data)} isVisibleReporter>
      <Scroller
        {...frame}
        lead={<SortTabs order={order} onChange={(order) => void show(order)} />}
        empty={<NothingYet />}
      >
        <LazyList items={items} itemSize={220}>
          {(comment) => <Row key={comment.commentId} bookId={bookId} comment={comment} />}
        </LazyList>
      </Scroller>
    </Reportable>
  );
});

/** Such comments are written in the app's reader, so it says how. */
const NothingYet = () => (
  <div className={css.empty}>
    <img className={css.picture} src={asset("resources/imgs/scroller-empty.png")} alt="" />
    <p>暂无本章说</p>
    <figure className={css.guide}>
      <figcaption>如何发表本章说</figcaption>
      <p>长按一段文字，即可评论</p>
      <img src={asset("resources/imgs/chapter_empty_tip.png")} alt="" />
    </figure>
  </div>
);
