import { observer } from "mobx-react-lite";
import { Button } from "#components/button/button.tsx";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem } from "#components/comment/comment_item.tsx";
import { commentController, given } from "#components/comment/controller.ts";
import { useComments } from "#components/comment/lists.ts";
import { reportCommentInBook } from "#components/comment/reports.ts";
import type { LikeState } from "#components/like_button/like_button.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { LOGGING_IN, whoActs } from "#core/user/user.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { Reportable, useReportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./gift_wall.module.css";
import { api } from "./services/api.ts";
import { bookLikes } from "./services/likes.ts";

const FIELDS = fieldsOf("reply", "like", "membership", "expLevel", "fansLevel", "author", "better", "authorwords");
const TAPS = { elementType: "writereply" };

function Gift({ comment, bookId }: { comment: Comment; bookId: string }) {
  const context = usePageContext();
  const navigate = useNavigate();
  const controller = {
    ...commentController(context, comment),
    onTap: () => navigate(`/book/${bookId}/comment/${comment.commentId}`),
    onLike: (state: LikeState) => bookLikes.comment(comment, state),
  };
  const reported = reportCommentInBook(useReportable(), comment, controller, TAPS);
  const { isAuthor, authorId, userId } = comment.userInfo;
  const { onTapUser } = given(isAuthor === 1 ? authorId : userId) ? reported : controller; // without an id a tap leads nowhere
  return <CommentItem comment={comment} fields={FIELDS} controller={{ ...reported, onTapUser }} />;
}

/** The app opens its choice of gifts. */
async function give(bookId: string) {
  if (!(await whoActs())) return;
  try {
    await hibridge.invoke(`/book/gift/${bookId}`);
  } catch (error) {
    if (!(error instanceof HiBridgeResult)) throw error;
    if (error.code === -1) Toast.show("出错啦，请稍后再试"); // with any other code the app has said why
  }
}

/** What readers have given to a book, and said with it. */
export default observer(function GiftWall({ bookId }: { bookId: string }) {
  const taps = useOneAtATime();
  const { frame, items } = useComments(async ({ pageIndex }) => (await api.getGiftList(bookId, pageIndex)).data);
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "giftrank" })} isVisibleReporter>
      <Page title="礼物墙">
        <div>
          <Scroller {...frame} footer={undefined} empty={ScrollerEmpty.normal("暂无礼物")}>
            <LazyList items={items} itemSize={130}>
              {(comment) => <Gift key={comment.commentId} comment={comment} bookId={bookId} />}
            </LazyList>
          </Scroller>
        </div>
        <Reportable data={new ReportableData({ element: "sendgift" })}>
          {(node) => (
            <div className={css.give}>
              <Button
                mode="linear"
                size="max"
                skin="primary"
                text="我也要送礼"
                onTap={node.onTap(() => void taps.run(() => within(LOGGING_IN, give(bookId))))}
              />
            </div>
          )}
        </Reportable>
      </Page>
    </Reportable>
  );
});
