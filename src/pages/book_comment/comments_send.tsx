import { writeComment } from "#components/comment/write_comment.ts";
import { PopupPage } from "#components/page/popup_page.tsx";
import { Application } from "#core/application.ts";
import { draftOf } from "#core/draft/draft_of.ts";
import { whoWrites } from "#core/user/user.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { api } from "./services/api.ts";

/** Lets readers write of a book from anywhere, and then shows what others say. */
export default function CommentsSend({ bookId }: { bookId: string }) {
  const write = async (context: PageContext) => {
    if (!(await whoWrites())) return;
    const { closed } = writeComment(context, {
      draft: draftOf(`review ${bookId}`),
      title: "发表评论",
      placeholder: "说说你的想法",
      minLength: 5,
      maxLength: 2000,
      enableDecorate: true,
      success: "发表成功",
      send: (text) => api.addComment(bookId, text),
    });
    // Whoever has left before the answer is elsewhere.
    if ((await closed) && context.isInFront)
      void Application.router.navigateTo(context, `/book/${bookId}/comments`, { replace: true });
  };
  return <PopupPage open={write} />;
}
