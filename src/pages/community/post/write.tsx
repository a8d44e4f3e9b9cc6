import { observable } from "mobx";
import { writeComment } from "#components/comment/write_comment.ts";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { HiveReplyInvitationDraftKeys as Keys } from "#core/io/box_keys.ts";
import { HiveManager } from "#core/io/hive_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import type { NewComment } from "../services/post_api.ts";
import { SelectedImagesGrid } from "../shared/selected_images_grid.tsx";

/** What is kept until it is sent: of comments on posts, and of answers to comments. */
const DRAFTS = {
  postReply: [Keys.replyInvitation, Keys.replyInvitationImagesPath, Keys.replyInvitationImagesCosUrl],
  postComment: [Keys.replyComment, Keys.replyCommentImagesPath, Keys.replyCommentImagesCosUrl],
} as const;

interface WriteOptions {
  /** "postReply": a comment on a post, "postComment": an answer to a comment. */
  type: keyof typeof DRAFTS;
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
  const { type, placeholder = "键盘给你，你敲可爱～", canBeAnonymous, send, ...sheet } = options;
  const [draft, ...pictures] = DRAFTS[type];
  const anonymous = canBeAnonymous ? observable.box(true) : undefined;
  let img: string | null = null;

  return writeComment(context, {
    ...sheet,
    placeholder,
    minLength: 1,
    maxLength: 140,
    leastWords: 0,
    enableDecorate: true,
    anonymous,
    success: "发出去了哦",
    loadText: async () => (await HiveManager.draftBox).get(draft, ""),
    async keepText(text) {
      const box = await HiveManager.appBox;
      if (!text) return box.delete(draft);
      await box.put(draft, text);
      await box.sync();
      Toast.show("已保存草稿");
    },
    materialBuilder: (controller) => (
      <SelectedImagesGrid
        maxNum={1}
        type={type}
        onChange={([url]) => {
          img = url ?? null;
          controller.toggleEmptyContent(!!url);
        }}
      />
    ),
    async send({ content, bgcId }) {
      await send({ content, img, isAnonymous: anonymous?.get() ? 1 : 0, bgcId: bgcId ?? null });
      const { lengthText } = RichTextUtils.build(RichTextUtils.decode(content));
      const did = String(lengthText.length);
      BIReport.report("commentedit", "A", { eventId: "zq_A_commentedit_postcomment", uiName: "postcomment", did });
      void HiveManager.appBox.then((box) => box.delete(draft, ...pictures));
    },
  });
}
