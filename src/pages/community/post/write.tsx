import { writeComment } from "#components/comment/write_comment.ts";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import type { Draft } from "#core/draft/draft.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { NewComment } from "../services/post_api.ts";
import { SelectedImagesGrid } from "../shared/selected_images_grid.tsx";

interface WriteOptions {
  draft: Draft;
  title: string;
  placeholder?: string;
  topOffset?: number;
  /** The reader has posted without their name, and may go on so. */
  canBeAnonymous: boolean;
  isBlocking?: boolean;
  send: (text: Pick<NewComment, "content" | "img" | "isAnonymous" | "bgcId">) => Promise<unknown>;
}

/** Opens the sheet for a comment or an answer, with one picture. */
export function writeInCommunity(context: PageContext, options: WriteOptions) {
  const { draft, placeholder = "键盘给你，你敲可爱～", canBeAnonymous, send, ...sheet } = options;
  return writeComment(context, {
    ...sheet,
    draft,
    placeholder,
    minLength: 1,
    maxLength: 140,
    leastWords: 0,
    enableDecorate: true,
    isAnonymous: canBeAnonymous || undefined,
    success: "发出去了哦",
    // A word of it would take the place of the one above, and readers would send their text again.
    onDecorateError: (error) => ZqLogger.error(`the background is not in use: ${error}`),
    materialBuilder: (controller) => (
      <SelectedImagesGrid maxNum={1} draft={draft} onChange={([url]) => controller.toggleEmptyContent(!!url)} />
    ),
    async send({ content, bgcId }) {
      const { pictures, isAnonymous = true } = draft.written;
      const img = pictures[0]?.cosUrl ?? null;
      await send({ content, img, isAnonymous: canBeAnonymous && isAnonymous ? 1 : 0, bgcId: bgcId ?? null });
      const { lengthText } = RichTextUtils.build(RichTextUtils.decode(content));
      const did = String(lengthText.length);
      BIReport.report("commentedit", "A", { eventId: "zq_A_commentedit_postcomment", uiName: "postcomment", did });
    },
  });
}
