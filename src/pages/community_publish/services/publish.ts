import { hibridge } from "#core/channels/channels.ts";
import type { Draft } from "#core/draft/draft.ts";
import type { Written } from "#core/draft/written.ts";
import { isUnanswered } from "#core/http/on_error.ts";
import { hasLeft, presentReader } from "#core/user/reader.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "#pages/community/services/api.ts";
import { selfPosts } from "#pages/community/services/self_posts.ts";
import type { PageContext } from "#toolkit/page_context.ts";

interface Params {
  title: string;
  /** As `RichTextUtils.encode` writes it. */
  content: string;
  isAnonymous?: boolean;
  /** The topic or tag from whose page the reader came. */
  tagId: string;
  tagName: string;
  imagesCosUrl?: readonly string[];
  videoId?: string;
  /** The app saves the video to the phone's album too. */
  isOnSaveToPhotoAlbum?: boolean;
  videoLocalPath?: string;
  draft: Draft;
  /** What the draft held when this was made of it. */
  written: Written;
}

/** What an editor hands to the page that publishes it. */
export class SendInvitationParamsModel {
  constructor(
    readonly params: Params,
    /** The editor's page, to be closed once the service has the post. */
    readonly editor: PageContext,
  ) {}
}

function saveVideo({ isOnSaveToPhotoAlbum, videoLocalPath = "" }: Params) {
  if (!isOnSaveToPhotoAlbum) return;
  hibridge
    .invoke("/video/save/localAlbum", { videoLocalPath })
    .catch((error) => ZqLogger.error(`the video is not in the album: ${error}`));
}

/** Sends a post. It fails only when the service has not taken it: whatever goes wrong after that sends nothing twice. */
export async function publish(params: Params, socialTagList: readonly string[]) {
  const { title, content, isAnonymous, imagesCosUrl = null, videoId = "", draft, written } = params;
  const reader = presentReader();
  const body = { title, content, isAnonymous: isAnonymous ? (1 as const) : (0 as const), socialTagList };
  const send = () => {
    saveVideo(params);
    return api.createPost({ ...body, imgList: imagesCosUrl, videoId });
  };
  const { data } = await draft.send(send, written).catch((error: unknown) => {
    if (isUnanswered(error)) selfPosts.missAnswer();
    throw error;
  });
  if (hasLeft(reader)) return; // the post is in nobody else's feed
  try {
    selfPosts.add(data);
  } catch (error) {
    reportError(error);
  }
}
