/*
 * Draws the share button and hands the post to the app over the native bridge. The button passes
 * its page context along, and `sharePost` flattens the post into plain values for the message.
 * Nothing waits for the app's answer: a failure is logged and the reader sees no message.
 */
import type { Post } from "#components/post_item/post.ts";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { cacheContext, nativeBridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./share_button.module.css";

/** Has the app offer to share a post. Its writer finds there also how to delete it, which closes this page. */
export function sharePost(context: PageContext, post: Post) {
  const { postId = "", title, content, imgList, isOwn, isVideo, videoInfo } = post;
  // The rich text is decoded and rebuilt so that its `content` is sent, not the stored form. A
  // video sends its thumbnail, other posts their first picture, or an empty text if they have
  // none.
  nativeBridge.appChannel
    .invoke("share.invitation", {
      postId,
      title,
      content: RichTextUtils.build(RichTextUtils.decode(content)).content,
      imageUrl: isVideo === 1 ? videoInfo.thumbnailUrl : (imgList[0] ?? ""),
      isOwn: isOwn === 1 ? "1" : "0",
      isVideo: String(isVideo),
      contextKey: cacheContext(context),
    })
    .catch((error) => ZqLogger.error(`the app does not share: ${error}`));
}

/**
 * Stays disabled until the post is there, which is what lets the tap handler use `post!`.
 */
export function ShareButton({ post }: { post?: Post }) {
  const context = usePageContext();
  return (
    <Reportable data={new ReportableData({ element: "share" })}>
      {(node) => (
        <button
          type="button"
          className={css.share}
          aria-label="分享"
          disabled={!post}
          onClick={node.onTap(() => sharePost(context, post!))}
        >
          <SvgIcon name="resources/icons/share.svg" width={ppx(20)} height={ppx(16)} />
        </button>
      )}
    </Reportable>
  );
}
