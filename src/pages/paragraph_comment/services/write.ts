/*
 * Opens the editor for a comment on the sheet's paragraph, or for an answer to a comment there,
 * and sends the text through commentItemApi. Both ways stop early when whoWrites gives nothing.
 * Both hand the promise of publication to the sheet, which counts the text once that promise gives
 * true; only a comment on the paragraph also marks the sheet and shows the newest.
 */
import { commentItemApi, type NewChapterComment } from "#components/comment/api.ts";
import type { Comment } from "#components/comment/comment.ts";
import { topOverParagraph, writeComment } from "#components/comment/write_comment.ts";
import { draftOf } from "#core/draft/draft_of.ts";
import { whoWrites } from "#core/user/user.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { ParagraphSheet } from "./paragraph_sheet.ts";

export const HINT = "回眸一顾，想看你的回复";

const topOffset = ({ isHot }: ParagraphSheet) => topOverParagraph(isHot ? 30 : 40);

const LENGTH = { minLength: 1, maxLength: 150 };

/**
 * What is known before anything is written. The fields left out belong to the text, which is
 * spread in when it is sent.
 */
type Where = Omit<NewChapterComment, "content" | "bgcId">;

/** Lets the reader say something of the paragraph. */
export async function writeOfParagraph(context: PageContext, sheet: ParagraphSheet) {
  if (!(await whoWrites())) return;
  const { bookId, chapterId, paragraphId, paragraphContent } = sheet.place;
  const where: Where = { bookId, bookType: 1, type: 2, chapterId, paragraphId, paragraphContent };
  const { published } = writeComment(context, {
    draft: draftOf(`paragraph ${bookId} ${chapterId} ${paragraphId}`),
    title: "发表评论",
    placeholder: HINT,
    ...LENGTH,
    topOffset: topOffset(sheet),
    quote: paragraphContent,
    enableDecorate: true,
    success: "评论成功",
    send: (text) => commentItemApi.addChapterComment({ ...where, ...text }),
  });
  // Not awaited, as it may load the counts anew, and the newest comments need not wait for that.
  void sheet.countWritten(published);
  if (!(await published)) return;
  // Set before showNewest runs, so that whatever this calls finds the mark already there.
  sheet.hasWritten = true;
  sheet.showNewest?.();
}

/** Lets the reader answer a comment. The answer shows once the service has looked at it. */
export async function answerComment(context: PageContext, sheet: ParagraphSheet, comment: Comment) {
  if (!(await whoWrites())) return;
  const { bookId, chapterId } = sheet.place;
  // The paragraph is the comment's own, while book and chapter come from the sheet.
  const { commentId, userInfo, paragraphId, paragraphContent } = comment;
  const where: Where = { bookId, bookType: 1, chapterId, paragraphId, paragraphContent };
  const whom = { replyCommentId: commentId, replyUserId: userInfo.userId };
  const { published } = writeComment(context, {
    draft: draftOf(`answer ${commentId}`),
    title: "发表评论",
    placeholder: `回复@${userInfo.nickName ?? ""}`,
    ...LENGTH,
    topOffset: topOffset(sheet),
    quote: paragraphContent,
    success: "发布成功，审核通过后展示",
    send: (text) => commentItemApi.addChapterComment({ ...where, ...whom, ...text }),
  });
  void sheet.countWritten(published);
}
