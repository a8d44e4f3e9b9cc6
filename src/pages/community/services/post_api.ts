import { Comment } from "#components/comment/comment.ts";
import { Reply } from "#components/comment/reply.ts";
import { commentStore, replyStore } from "#components/comment/store.ts";
import { Post, postStore } from "#components/post_item/post.ts";
import { get, publish, remove } from "#core/http/http.ts";
import { answer, int, list, type ModelOf, model, one, ResponseDataBaseModel, readEach } from "#core/model/decode.ts";

const pageOf = <M>(item: ModelOf<M>) =>
  answer(one(model({ total: int, isLast: int, items: list(item).required })).required);

class PostModel extends answer(one(Post).required) {}
class CommentModel extends answer(one(Comment).required) {}
class CommentListModel extends pageOf(Comment) {}
class ReplyListModel extends pageOf(Reply) {}

export interface NewComment {
  postId: string;
  /** As `RichTextUtils.encode` writes it. */
  content: string;
  img: string | null;
  isAnonymous: 0 | 1;
  replyUserId: string | null;
  replyUserName: string | null;
  /** The comment background. */
  bgcId: string | null;
}

export interface NewReply extends NewComment {
  /** 1: to the comment itself, 2: to one of its answers. */
  type: 1 | 2;
  commentId: string;
  /** The answer, or else the comment. */
  replyId: string;
}

const [POST, COMMENT, REPLY] = [1, 2, 3];

const deleteWords = (type: number, deleteId: string) => remove("/api/v1/community/post/deletePost", { type, deleteId });

/**
 * A post, its comments and their answers. Whatever comes or goes here shows on every page. What readers write has been
 * taken whatever the answer holds: a failure would have them send it twice.
 */
export const postApi = {
  async getPostInfo(postId: string) {
    const keep = postStore.expect();
    const { data } = await get("/api/v1/community/post/baseInfo", PostModel, { postId });
    keep([data]);
    return data;
  },
  async getCommentList(postId: string, pageIndex: number) {
    const query = { postId, pageIndex, pageSize: 20 };
    return (await get("/api/v1/community/post/commentInfoList", CommentListModel, query)).data;
  },
  async getCommentInfo(commentId: string) {
    const keep = commentStore.expect();
    const { data } = await get("/api/v1/community/post/commentInfo", CommentModel, { commentId });
    keep([data]);
    return data;
  },
  /** The first page begins with the current answer. */
  async getReplyList(commentId: string, pageIndex: number, currentReplyId?: string) {
    const query = { commentId, currentReplyId: currentReplyId ?? null, pageIndex, pageSize: 20 };
    return (await get("/api/v1/community/post/commentReplyList", ReplyListModel, query)).data;
  },
  async addComment(comment: NewComment) {
    const { data } = await publish("/api/v1/community/post/addComment", ResponseDataBaseModel, comment);
    commentStore.keep(readEach([data], (found) => Comment.decode(found)));
    postStore.count(comment.postId, "commentCount");
  },
  async addReply(reply: NewReply) {
    const { data } = await publish("/api/v1/community/post/addCommentReply", ResponseDataBaseModel, reply);
    replyStore.keep(readEach([data], (found) => Reply.decode(found)));
    commentStore.count(reply.commentId, "replyCount");
    postStore.count(reply.postId, "commentCount");
  },
  async deletePost(postId: string) {
    await deleteWords(POST, postId);
    postStore.update(postId, { isDeleted: true });
  },
  async deleteComment(postId: string, commentId: string) {
    await deleteWords(COMMENT, commentId);
    commentStore.delete(commentId);
    const replies = commentStore.getItem(commentId)?.replyCount;
    if (replies !== undefined) postStore.count(postId, "commentCount", -replies - 1);
  },
  async deleteReply(postId: string, commentId: string, replyId: string) {
    await deleteWords(REPLY, replyId);
    replyStore.delete(replyId);
    commentStore.count(commentId, "replyCount", -1);
    postStore.count(postId, "commentCount", -1);
  },
};
