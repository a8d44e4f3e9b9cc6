/*
 * Answers the host's method calls from a table of functions and turns down unknown methods with
 * false. A deletion is merely started there: the host gets true at once, and the outcome reaches
 * the reader as a toast and, on success, a closed page.
 */
import { AndroidVolumeChangeEvent } from "#components/events/android_volume_change_event.ts";
import { Application } from "#core/application.ts";
import { getCacheContext, nativeBridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { messageNotifier } from "#pages/community/services/message_notifier.ts";

/** Posts whose deletion runs or is done. */
const deletedPosts = new Set<string>();

function text(value: unknown, name: string) {
  if (typeof value !== "string") throw new TypeError(`${name} must be a text`);
  return value;
}

async function removePost(postId: string, contextKey: string) {
  if (deletedPosts.has(postId)) return;
  // Noted before the first await, so a second call in the same moment already finds it.
  deletedPosts.add(postId);
  try {
    const [{ postApi }, { selfPosts }] = await Promise.all([
      import("#pages/community/services/post_api.ts"), // a start does without them
      import("#pages/community/services/self_posts.ts"),
    ]);
    await postApi.deletePost(postId);
    selfPosts.delete(postId);
  } catch (error) {
    // Without this a failed post could not be tried again. A failed import ends here too.
    deletedPosts.delete(postId);
    Toast.show("删除失败");
    console.warn(`velt: ${error}`);
    return;
  }
  Toast.show("删除成功");
  Application.router.pop(getCacheContext(contextKey));
}

const answers: Record<string, (data: any) => boolean> = {
  notifyCommunityMessage(counts) {
    if (typeof counts === "object" && counts) messageNotifier.setArguments(counts);
    return true;
  },
  "post.delete"(data) {
    // Both texts are checked before the deletion starts, so a bad one throws and leaves no post
    // noted.
    if (data?.postId != null) void removePost(text(data.postId, "postId"), text(data.contextKey, "contextKey"));
    return true;
  },
  "user.volume"(data) {
    if (!Number.isInteger(data?.currentVolume)) throw new TypeError("currentVolume must be an integer");
    Application.eventBus.fire(new AndroidVolumeChangeEvent());
    return false;
  },
};

/** Answers the host's calls on "app.channel". */
export function serveHost() {
  // hasOwn keeps inherited names such as "toString" from counting as methods.
  nativeBridge.appChannel.handle((method, data) => (Object.hasOwn(answers, method) ? answers[method]!(data) : false));
}
