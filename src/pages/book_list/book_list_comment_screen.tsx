import { observer } from "mobx-react-lite";
import type { Comment } from "#components/comment/comment.ts";
import { fieldsOf } from "#components/comment/comment_fields.ts";
import { CommentItem } from "#components/comment/comment_item.tsx";
import { commentController } from "#components/comment/controller.ts";
import { deleteComment } from "#components/comment/deletion.ts";
import { FooterInputBtn } from "#components/comment/footer_input_btn.tsx";
import { useComments } from "#components/comment/lists.ts";
import { offerFor } from "#components/comment/offer_for.ts";
import { writeComment } from "#components/comment/write_comment.ts";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, ScrollerFooter } from "#components/scroller/scroller.tsx";
import { draftOf } from "#core/draft/draft_of.ts";
import { orTell } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { whoWrites } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api } from "./services/api.ts";
import { bookListStore } from "./services/stores.ts";

const FIELDS = fieldsOf("membership", "expLevel", "fansLevel", "better", "level");

interface BookListCommentScreenProps {
  booklistId: string;
  /** The comment that the page is opened for; then the reader's own are marked. */
  currentId: string;
}

/** What readers say of a book list. */
export default observer(function BookListCommentScreen(props: BookListCommentScreenProps) {
  const { booklistId, currentId } = props;
  const context = usePageContext();
  const { frame, items, anchor, showAnew } = useComments(async (request) => {
    const { data } = await orTell(api.getCommentList(booklistId, request.pageIndex), request.signal, request.tell);
    if (currentId) for (const comment of data.items) if (comment.isOwn === 1) comment.isHighlight = true;
    if (!request.signal.aborted) bookListStore.update(booklistId, { commentCount: data.total });
    return data;
  });

  async function write(answered?: Comment) {
    if (!(await whoWrites())) return;
    const { userInfo, commentId = "" } = answered ?? {};
    const { userId = "", nickName = "" } = userInfo ?? {};
    const to = answered
      ? { commentId, replyUserId: userId, replyUserName: nickName }
      : { commentId: "0", replyUserId: "0", replyUserName: "" };
    const { published } = writeComment(context, {
      draft: draftOf(answered ? `answer ${commentId}` : `booklist ${booklistId}`),
      title: "回复评论",
      placeholder: answered ? `回复@${nickName}` : "说说你的想法",
      minLength: 5,
      maxLength: 2000,
      isPlain: true,
      success: "回复成功",
      send: ({ content }) => api.addComment(booklistId, { ...to, content }),
    });
    if (!(await published)) return;
    bookListStore.count(booklistId, "commentCount");
    await showAnew();
  }
  async function remove(comment: Comment) {
    await deleteComment(comment, "booklistCnt", api.deleteComment(booklistId, comment.commentId ?? ""));
    bookListStore.count(booklistId, "commentCount", -1);
  }
  const report = async ({ commentId = "" }: Comment) => {
    if (await whoWrites({ withKeyboard: false })) api.report(commentId, booklistId);
  };

  const count = bookListStore.getItem(booklistId)?.commentCount ?? 0;
  const page = new ReportableData({ eventType: "P", page: "booklistcomment", pageId: booklistId });
  return (
    <Reportable data={page} isVisibleReporter>
      <Page title={count > 0 ? `评论(${count})` : "评论"}>
        <div>
          <Scroller
            {...frame}
            lead={anchor}
            empty={ScrollerEmpty.normal("暂无评论")}
            footer={<ScrollerFooter loadStyle="whenLoading" />}
          >
            <LazyList items={items} itemSize={120}>
              {(comment) => (
                <CommentItem
                  key={comment.commentId}
                  comment={comment}
                  fields={FIELDS}
                  controller={{
                    ...commentController(context, comment),
                    onTap: () => void write(comment),
                    onLongTap: () =>
                      offerFor(context, comment, { remove: () => remove(comment), report: () => void report(comment) }),
                  }}
                />
              )}
            </LazyList>
          </Scroller>
        </div>
        <FooterInputBtn placeholder="发表评论" onTap={() => void write()} />
      </Page>
    </Reportable>
  );
});
