import type { User } from "#components/user_info/user.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import type { Comment } from "./comment.ts";
import { type CommentController, given } from "./controller.ts";
import type { Reply } from "./reply.ts";

export type Element = ConstructorParameters<typeof ReportableData>[0];

function userElement({ isAuthor, authorId, userId }: User): Element | undefined {
  const elementId = given(isAuthor === 1 ? authorId : userId);
  return elementId ? { element: "heads", elementType: isAuthor === 1 ? "authorid" : "userid", elementId } : undefined;
}

const reporter = (node: ReportableNode | undefined) => (element: Element | undefined) => {
  if (element) node?.child(new ReportableData(element)).reportTap();
};

/** A controller that reports the taps on a comment below a post. The node is that of the page around the row. */
export function reportCommentInPost(
  node: ReportableNode | undefined,
  { commentId: elementId }: Comment,
  controller: CommentController = {},
): CommentController {
  const report = reporter(node);
  return {
    ...controller,
    onTap(comment) {
      controller.onTap?.(comment);
      report({ element: "comments", elementType: "commentdetail", elementId: comment.commentId });
    },
    onTapUser(user) {
      controller.onTapUser?.(user);
      report(userElement(user));
    },
    onLike(state) {
      report({ element: "likes", elementType: "postid", elementId });
      return controller.onLike?.(state);
    },
    onTapSubReply(reply) {
      controller.onTapSubReply?.(reply);
      report({ element: "comments", elementType: "commentdetail", elementId });
    },
  };
}

/** The same for an answer, below a post or in a book. */
export function reportReply(
  node: ReportableNode | undefined,
  { replyId: elementId }: Reply,
  controller: CommentController = {},
  { isInPost = false } = {},
): CommentController {
  const report = reporter(node);
  const tap = isInPost
    ? { element: "comments", elementType: "writecomment" }
    : { element: "reply", elementType: "commentid" };
  return {
    ...controller,
    onTapReply(reply) {
      controller.onTapReply?.(reply);
      report({ ...tap, elementId: reply.replyId });
    },
    onTapUser(user) {
      controller.onTapUser?.(user);
      report(userElement(user));
    },
    onReplyLike(state) {
      report({ element: "likes", elementType: isInPost ? "replyid" : "commentid", elementId });
      return controller.onReplyLike?.(state);
    },
  };
}

/** How reports name a comment in a book's lists; a page says `module`, and may name element and type otherwise. */
export const commentElement = ({ commentId }: Comment, data: Element = {}) =>
  new ReportableData({ element: "comments", elementType: "commentid", elementId: commentId, ...data });

/** A controller that reports the taps on a comment of a book, a chapter, a character or a reader. */
export function reportCommentInBook(
  node: ReportableNode | undefined,
  { commentId: elementId, userInfo }: Comment,
  controller: CommentController = {},
  data: Element = {},
): CommentController {
  const report = reporter(node);
  const { module, element = "comments", elementType = "commentdetail" } = data;
  const card = (act: (() => void) | undefined, element: string, module?: string) => () => {
    act?.();
    report({ module, element, elementType: "commentid", elementId });
  };
  return {
    ...controller,
    onTap(comment) {
      controller.onTap?.(comment);
      report({ module, element, elementType, elementId: comment.commentId });
    },
    onTapUser(user) {
      controller.onTapUser?.(user);
      report({ module, element: "heads", elementType: "userid", elementId: userInfo.userId });
    },
    onBook: card(controller.onBook, "bookcover"),
    onChapter: card(controller.onChapter, "chapter", module),
    onParagraph: card(controller.onParagraph, "paragraph", module),
    onRole: card(controller.onRole, "role"),
    onBookList: card(controller.onBookList, "booklist"),
    onLike(state) {
      report({ module, element: "likes", elementType: "commentid", elementId });
      return controller.onLike?.(state);
    },
  };
}
