/*
 * Serves the community's posts, the comments below them and the replies below those, and takes the
 * changes that readers make. The library modules hold the posts and the talk; the routes look an
 * item up, change it through those modules and return a card built for the asking user. cardOf and
 * postPage are exported so that feeds can send posts in the same shape. New posts and comments
 * also hand awaitAnswer a callback in which another reader likes and answers them.
 */
import { Dice } from "../dice.ts";
import { type Call, type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { books } from "../library/books.ts";
import { awaitAnswer } from "../library/news.ts";
import {
  addPost,
  commentsOf,
  followedTopics,
  type Post,
  placeOf,
  postById,
  postCard,
  posts,
  removePost,
} from "../library/posts.ts";
import {
  addComment,
  addReply,
  type Comment,
  commentById,
  commentCard,
  hasComment,
  like,
  nameComment,
  remove,
  replyCard,
  wordsById,
} from "../library/talk.ts";
import type { User } from "../users.ts";
import { followedAuthors } from "./follows.ts";
import { videoInfo } from "./videos.ts";

const [POST, COMMENT] = [1, 2];

/** The book that a video is about, often with its place in a rank. */
function booksOf({ id }: Post) {
  // The dice are made from the post's id alone, so neither the user nor the request enters into
  // the choice. A roll below 0.3 leaves the video without a book.
  const dice = new Dice(`book of ${id}`);
  if (dice.roll() < 0.3) return [];
  const { id: bookId, name: bookName, author: authorName } = dice.one(books);
  return [{ bookId, bookName, authorName, rankInfo: { name: "人气榜", rankNum: dice.whole(0, 9) } }];
}

/** A post as every feed sends it. */
export function cardOf(user: User, post: Post) {
  // The raw video is split off so that it doesn't go out with the card; videoInfo takes its place.
  // A post without a video gets neither video details nor books.
  const { video, ...card } = postCard(user, post, followedAuthors(user));
  return { ...card, videoInfo: video && videoInfo(video), bookInfoList: video && booksOf(post) };
}

/** A page of posts. */
export const postPage = ({ user, query }: Call, list: readonly Post[], size?: number) => {
  // Paging comes first, so cards are built only for the posts of the page asked for.
  const page = paged(list, query, size);
  return { ...page, items: page.items.map((post) => cardOf(user, post)) };
};

function likePost(user: User, id: string, isLiked: boolean) {
  // The method is picked by name, and likes are kept as user ids, so liking a post twice still
  // leaves one like.
  postById(id).likedBy[isLiked ? "add" : "delete"](loggedIn(user).id);
}

/** A comment below a post. */
function commentOf(user: User, comment: Comment) {
  // A comment knows only its place, so its post is found by comparing places. Without a match both
  // flags are 0. isPostOwner is about the asking user, not the comment's writer, and an empty user
  // id never counts as an owner.
  const post = posts.find((post) => placeOf(post) === comment.place);
  return {
    ...commentCard(user, comment),
    isPostOwner: user.id && post?.writer.id === user.id ? 1 : 0,
    isPostAnonymous: post?.isAnonymous ? 1 : 0,
  };
}

// The module's console shows and likes these.
for (const [i, id] of ["543357402104266752", "543357402104266753", "1"].entries()) {
  // Runs once, when the module loads: the first three comments of this post are paired with the
  // three ids in order, and ids beyond the last comment are skipped.
  const comment = commentsOf(postById("900001"))[i];
  if (comment) nameComment(id, comment);
}

/** A post, what is said below it, and what readers do with them. The feeds have files of their own. */
export default {
  "GET /api/v1/community/post/baseInfo": ({ query, user }) => cardOf(user, postById(query.postId!)),
  "GET /api/v1/community/post/commentInfoList": ({ query, user }) => {
    const page = paged(commentsOf(postById(query.postId!)), query);
    return { ...page, items: page.items.map((comment) => commentOf(user, comment)) };
  },
  "GET /api/v1/community/post/commentInfo": ({ query, user }) => {
    // Checked before commentById, so that a deleted comment is answered with this code and
    // message.
    if (!hasComment(query.commentId!)) throw new Refusal(-45002, "评论不存在或已删除");
    return commentOf(user, commentById(query.commentId!));
  },
  "GET /api/v1/community/post/commentReplyList": ({ query, user }) => {
    const { id, replies } = commentById(query.commentId!);
    // The reply asked for moves to the front and is left out of the rest, so it shows on the first
    // page and only once. With replies a, b, c and c as the current one, the order is c, a, b;
    // without a match it stays a, b, c.
    const current = replies.filter((reply) => reply.id === query.currentReplyId);
    const page = paged([...current, ...replies.filter((reply) => !current.includes(reply))], query);
    return { ...page, items: page.items.map((reply) => replyCard(user, id, reply)) };
  },
  "POST /api/v1/community/post/createPost": ({ body, user }) => {
    // The callback below keeps hold of this post, so the like and the comment land on it whenever
    // the answer comes.
    const post = addPost(user, body);
    awaitAnswer(user, (reader, content) => {
      likePost(reader, post.id, true);
      addComment(reader, placeOf(post), { content });
    });
    return cardOf(user, post);
  },
  "POST /api/v1/community/post/addComment": ({ body, user }) => {
    const post = postById(body.postId);
    commentsOf(post); // those who were there first
    // The flag arrives as a number and is passed on as a boolean. It stands after the spread,
    // since otherwise the raw value from the body would win.
    const comment = addComment(user, placeOf(post), { ...body, isAnonymous: body.isAnonymous === 1 });
    awaitAnswer(user, (reader, content) => {
      like(reader, comment.id, true);
      addReply(reader, comment.id, { content });
    });
    return commentOf(user, comment);
  },
  "POST /api/v1/community/post/addCommentReply": ({ body, user }) =>
    replyCard(
      user,
      body.commentId,
      addReply(user, body.replyId || body.commentId, { ...body, isAnonymous: body.isAnonymous === 1 }),
    ),
  "POST /api/v1/community/post/deletePost": ({ body, user }) => {
    // Any type but 1 is treated as a comment or a reply. wordsById leads from either to the
    // comment it belongs to, and from there commentOf tells whether the user wrote the post, which
    // is passed on to remove.
    if (body.type === POST) removePost(user, body.deleteId);
    else remove(user, body.deleteId, commentOf(user, wordsById(body.deleteId).comment).isPostOwner === 1);
  },
  /** `type` 1: a post, 2: a comment, 3: an answer; `status` -1 takes the like back. */
  "POST /api/v1/community/post/likePostOrComment": ({ body, user }) => {
    // Comments and answers both go to like, which needs nothing but the id. Any status other than
    // 1 takes the like back.
    if (body.type < COMMENT) likePost(user, body.likeId, body.status === 1);
    else like(user, body.likeId, body.status === 1);
  },
  /** The post goes as if its writer or the service had deleted it, also while it is open. */
  "POST /dev/deletePost": ({ body }) => {
    // Cut out of the shared array itself; a filtered copy would not reach the other modules that
    // import posts.
    posts.splice(posts.indexOf(postById(body.postId)), 1);
  },
  "POST /api/v1/community/socialTag/focusOnSocialTag": ({ body, user }) => {
    // Topic ids are kept as text, so the id is converted first; the number 5 and the text "5"
    // would be two different entries.
    followedTopics(loggedIn(user))[body.status === 1 ? "add" : "delete"](String(body.socialTagId));
  },
} satisfies Feature;
