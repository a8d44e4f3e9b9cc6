import type { LikeState } from "#components/like_button/like_button.tsx";
import type { User } from "#components/user_info/user.ts";
import { Application } from "#core/application.ts";
import { Toast } from "#core/modal/toast.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import type { Comment } from "./comment.ts";
import { likes } from "./likes.ts";
import type { Reply } from "./reply.ts";

/** What happens when a comment's row is used. What is absent does nothing. */
export interface CommentController {
  onTap?(comment: Comment): void;
  /** An answer in a row of its own, or the way to all answers. */
  onTapReply?(reply: Reply): void;
  onLongTap?(): void;
  onTapUser?(user: User): void;
  /** An answer below its comment. */
  onTapSubReply?(reply: Reply): void;
  onTapSubComment?(comment: Comment): void;
  onBook?(): void;
  onChapter?(): void;
  onParagraph?(): void;
  onRole?(): void;
  onBookList?(): void;
  /** Fails when the like has failed, after telling the reader. */
  onLike?(state: LikeState): Promise<unknown> | undefined;
  onReplyLike?(state: LikeState): Promise<unknown> | undefined;
}

interface CommentPlace {
  /** A comment that is open already. */
  disabledCommentId?: string;
  /** The user or author whose page this is. */
  disabledUserId?: string;
  /** It stands under a post. */
  isInCommunity?: boolean;
  /** The answer that the row shows. */
  reply?: Reply;
}

/** Where a comment can be read with its answers. */
function pageOf({ type, commentId, bookId, chapterId, roleId, bookListId }: Comment) {
  if (type === 1) return `/book/${bookId}/comment/${commentId}`;
  if (type === 3) return `/role/${roleId}/comment/${commentId}`;
  if (type === 4) return `/booklist/${bookListId}/comment?currentId=${commentId}`;
  if (type === 5 || type === 6) return `/book/${bookId}/${chapterId}/comment?currentId=${commentId}`;
}

/** An id, where there is one: the service also writes "0" for none. */
export const given = (id?: string) => (id && id !== "0" ? id : undefined);

/** Opens the page of an author or a reader. */
export function openUser(context: PageContext, user: User, { isInCommunity, disabledUserId }: CommentPlace = {}) {
  const userId = given(user.userId);
  if (!userId && isInCommunity) return Toast.show("隐身中…猜猜我是谁？");
  const id = user.isAuthor === 1 ? given(user.authorId) : userId;
  if (!id || id === disabledUserId) return;
  const url = user.isAuthor === 1 ? `/author/${id}` : `/person/${id}?tab=${isInCommunity ? "community" : ""}`;
  void Application.router.navigateTo(context, url);
}

/** What most pages want of a comment's row; they write their own over it: `{ ...commentController(…), onLongTap }`. */
export function commentController(
  context: PageContext,
  comment: Comment,
  { disabledCommentId, reply, ...place }: CommentPlace = {},
): CommentController {
  const { bookId, chapterId, roleId, bookListId, canJump } = comment;
  const open = (url: string | undefined) => void (url && Application.router.navigateTo(context, url));
  const openCard = (url: string) => () => canJump !== 0 && open(url);
  return {
    onTap: (comment) => comment.commentId !== disabledCommentId && open(pageOf(comment)),
    onTapUser: (user) => openUser(context, user, place),
    onLike: (state) => (place.isInCommunity ? likes.commentInCommunity(comment, state) : likes.comment(comment, state)),
    // Elsewhere answers are liked in ways that only their page knows.
    onReplyLike: (state) => (place.isInCommunity && reply ? likes.replyInCommunity(reply, state) : undefined),
    onBook: openCard(`/book/${bookId}`),
    onChapter: openCard(`/book/${bookId}/${chapterId}`),
    onParagraph: openCard(`/book/${bookId}/${chapterId}`),
    onRole: openCard(`/role/${roleId}`),
    onBookList: openCard(`/booklist/${bookListId}`),
  };
}
