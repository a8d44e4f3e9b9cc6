import { when } from "mobx";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { lifecycle } from "#toolkit/lifecycle.ts";

/** The comments of a paragraph, over the app's reader. */
export const ParagraphCommentModal = lazyPage(
  async () => (await import("#pages/paragraph_comment/paragraph_comment_modal.tsx")).ParagraphCommentModal,
);

/** The code comes while the app's reader covers the module: nobody waits for it then. */
export const preloadParagraphComments = () =>
  void when(() => lifecycle.get() === "paused", ParagraphCommentModal.preload);
