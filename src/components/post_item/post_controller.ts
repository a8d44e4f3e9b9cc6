import { commentItemApi } from "#components/comment/api.ts";
import type { Comment } from "#components/comment/comment.ts";
import { openUser } from "#components/comment/controller.ts";
import type { LikeState } from "#components/like_button/like_button.tsx";
import type { NamedBook } from "#components/rich_text/named_book.ts";
import type { User } from "#components/user_info/user.ts";
import { Application } from "#core/application.ts";
import { orTell } from "#core/http/on_error.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { Post, postStore, type SocialTag } from "./post.ts";

/** Likes a post or no longer, and then shows it on every card. A failure is told to the reader, and passed on. */
export async function likePost({ postId = "" }: Post, state: LikeState) {
  await orTell(commentItemApi.likePostOrComment({ type: 1, likeId: postId, status: state.isLiked ? 1 : -1 }));
  postStore.like(postId, state);
}

/** What happens when a post's card is used. What is absent does nothing. */
export interface PostController {
  onTap?(): void;
  onTapUser?(user: User): void;
  onBook?(book: NamedBook): void;
  onTapVideo?(): void;
  onVideoProgress?(progress: { duration: number; current: number }): void;
  onTapTag?(tag: SocialTag): void;
  onComment?(): void;
  /** Fails when the like has failed, after telling the reader. */
  onLike?(state: LikeState): Promise<unknown> | undefined;
  /** The first comment, under the card. */
  onTapSubComment?(comment: Comment): void;
  /** Topics and the author's button also say when they are seen and used. */
  isReported?: boolean;
}

export interface PostPlace {
  /** The topic whose page this is. */
  disabledTagId?: string;
  /** The user or author whose page this is. */
  disabledUserId?: string;
}

/** What most pages want of a post's card; they write their own over it: `{ ...postController(…), onTap }`. */
export function postController(
  context: PageContext,
  post: Post,
  { disabledTagId, disabledUserId }: PostPlace = {},
): PostController {
  const open = (url: string) => void Application.router.navigateTo(context, url);
  const openPost = (more = "") => {
    Post.target = post;
    open(`/post/${post.postId}${more}`);
  };
  return {
    onTap: () => openPost(),
    onTapUser: (user) => openUser(context, user, { isInCommunity: true, disabledUserId }),
    onBook: ({ bookId }) => open(`/book/${bookId}`),
    onTapVideo: () => openPost("/videoFeed"),
    onTapTag: ({ socialTagId }) => socialTagId !== disabledTagId && open(`/community/topic/${socialTagId}`),
    onComment: () => openPost("?anchorComment=true"),
    onLike: (state) => likePost(post, state),
    onTapSubComment: () => openPost("?anchorComment=true"),
  };
}
