import { observer } from "mobx-react-lite";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { commentController } from "#components/comment/controller.ts";
import { useComments } from "#components/comment/lists.ts";
import { ReportedComment } from "#components/comment/reported_comment.tsx";
import { writeComment } from "#components/comment/write_comment.ts";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { draftOf } from "#core/draft/draft_of.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { whoWrites } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import { bookLikes } from "../services/likes.ts";
import { GiftSquareSwiper } from "./gift_square_swiper.tsx";
import css from "./review_list.module.css";
import { NEWEST, SortTabs } from "./sort_tabs.tsx";

const FIELDS = fieldsOf("reply", "like", "expLevel", "fansLevel", "author", "better", "membership", "decorateBg");
const TAPS = { elementType: "reply" };

function Review({ comment }: { comment: Comment }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const url = `/book/${comment.bookId}/comment/${comment.commentId}?fromList=1`;
  return (
    <ReportedComment
      comment={comment}
      fields={FIELDS}
      maxLines={5}
      data={TAPS}
      controller={{
        ...commentController(context, comment),
        onTap: () => navigate(url),
        onLike: (state) => bookLikes.comment(comment, state),
      }}
    />
  );
}

interface ReviewListProps {
  bookId: string;
  /** In which order it begins. */
  type: number;
}

/** What readers say of a book, with a bar to join them. */
export const ReviewList = observer(function ReviewList({ bookId, type }: ReviewListProps) {
  const context = usePageContext();
  const { frame, items, first, anchor, order, show, showAnew } = useComments(
    async ({ pageIndex, order }) => (await api.getCommentList(bookId, order, pageIndex)).data,
    { order: type },
  );
  const gifts = first?.giftSquare ?? [];
  const write = async () => {
    if (!(await whoWrites())) return;
    const { published } = writeComment(context, {
      draft: draftOf(`review ${bookId}`),
      title: "发表评论",
      placeholder: "说说你的想法",
      minLength: 5,
      maxLength: 2000,
      leastWords: 5,
      enableDecorate: true,
      isBlocking: true,
      success: "发表成功",
      send: (text) => api.addComment(bookId, text),
    });
    if (await published) await showAnew(NEWEST);
  };
  const lead = (
    <>
      {anchor}
      <SortTabs order={order} onChange={(order) => void show(order)} />
      {gifts.length > 0 && <GiftSquareSwiper gifts={gifts} bookId={bookId} />}
    </>
  );
  const data = { eventType: "P", page: "bookcommentlist", pageType: "commentlist", pageId: bookId } as const;
  return (
    <Reportable data={new ReportableData(data)} isVisibleReporter>
      {(node) => (
        <div className={css.tab}>
          <div className={css.list}>
            <Scroller {...frame} lead={lead} empty={ScrollerEmpty.normal("沙发很宝贵，先到先得哦")}>
              <LazyList items={items} itemSize={150}>
                {(comment) => <Review key={comment.commentId} comment={comment} />}
              </LazyList>
            </Scroller>
          </div>
          <button
            type="button"
            className={css.write}
            onClick={() => {
              node.child(new ReportableData({ element: "writecomment" })).reportTap();
              void write();
            }}
          >
            发表评论
          </button>
        </div>
      )}
    </Reportable>
  );
});
