import { type Call, type Feature, loggedIn, paged } from "../feature.ts";
import {
  addPost,
  commentsOf,
  followedTopics,
  type Post,
  placeOf,
  postById,
  postCard,
  removePost,
} from "../library/posts.ts";
import { addComment, addReply, commentById, commentCard, like, remove, replyCard } from "../library/talk.ts";
import type { User } from "../users.ts";
import { followedAuthors } from "./follows.ts";
import { videoInfo } from "./videos.ts";

const [POST, COMMENT] = [1, 2];

/** A post as every feed sends it. */
export function cardOf(user: User, post: Post) {
  const { video, ...card } = postCard(user, post, followedAuthors(user));
  return { ...card, videoInfo: video && videoInfo(video) };
}

/** A page of posts. */
export const postPage = ({ user, query }: Call, list: readonly Post[], size?: number) => {
  const page = paged(list, query, size);
  return { ...page, items: page.items.map((post) => cardOf(user, post)) };
};

function likePost(user: User, id: string, isLiked: boolean) {
  postById(id).likedBy[isLiked ? "add" : "delete"](loggedIn(user).id);
}

/** A post, what is said below it, and what readers do with them. The feeds have files of their own. */
export default {
  "GET /api/v1/community/post/baseInfo": ({ query, user }) => cardOf(user, postById(query.postId!)),
  "GET /api/v1/community/post/commentInfoList": ({ query, user }) => {
    const page = paged(commentsOf(postById(query.postId!)), query);
    return { ...page, items: page.items.map((comment) => commentCard(user, comment)) };
  },
  "GET /api/v1/community/post/commentInfo": ({ query, user }) => commentCard(user, commentById(query.commentId!)),
  "GET /api/v1/community/post/commentReplyList": ({ query, user }) => {
    const { id, replies } = commentById(query.commentId!);
    const current = replies.filter((reply) => reply.id === query.currentReplyId);
    const page = paged([...current, ...replies.filter((reply) => !current.includes(reply))], query);
    return { ...page, items: page.items.map((reply) => replyCard(user, id, reply)) };
  },
  "POST /api/v1/community/post/createPost": ({ body, user }) => cardOf(user, addPost(user, body)),
  "POST /api/v1/community/post/addComment": ({ body, user }) => {
    const post = postById(body.postId);
    commentsOf(post); // those who were there first
    return commentCard(user, addComment(user, placeOf(post), { ...body, isAnonymous: body.isAnonymous === 1 }));
  },
  "POST /api/v1/community/post/addCommentReply": ({ body, user }) =>
    replyCard(user, body.commentId, addReply(user, body.replyId || body.commentId, body)),
  "POST /api/v1/community/post/deletePost": ({ body, user }) => {
    if (body.type === POST) removePost(user, body.deleteId);
    else remove(user, body.deleteId);
  },
  /** `type` 1: a post, 2: a comment, 3: an answer; `status` -1 takes the like back. */
  "POST /api/v1/community/post/likePostOrComment": ({ body, user }) => {
    if (body.type < COMMENT) likePost(user, body.likeId, body.status === 1);
    else like(user, body.likeId, body.status === 1);
  },
  "POST /api/v1/community/socialTag/focusOnSocialTag": ({ body, user }) => {
    followedTopics(loggedIn(user))[body.status === 1 ? "add" : "delete"](String(body.socialTagId));
  },
} satisfies Feature;
