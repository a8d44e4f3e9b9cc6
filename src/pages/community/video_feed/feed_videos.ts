import { reaction } from "mobx";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Post } from "#components/post_item/post.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { ZqPlayerPlayModel } from "#packages/zq_player/player_playmodel.ts";
import { connectivity } from "#platform/connectivity.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { feeds } from "../services/feeds.ts";
import { postApi } from "../services/post_api.ts";

const BATCH = 6;

/** The first form of a video is the smallest, the last one the best. */
export const formOf = ({ videoInfo: { urlList } }: Post) => urlList.at(connectivity() === "wifi" ? -1 : 0);

interface FeedVideo {
  post: Post;
  model: ZqPlayerPlayModel;
}

/** A post's video for the player; nothing while the service still prepares it. */
function videoOf(post: Post): FeedVideo[] {
  const { thumbnailUrl, width, height } = post.videoInfo;
  const playUrl = formOf(post)?.url;
  if (!playUrl) return [];
  return [{ post, model: { playUrl, coverImage: thumbnailUrl, bufferBytes: 250, playerSize: { width, height } } }];
}

const moreVideos = async () => (await feeds.getVideos(BATCH)).data.items;

/** The video of a post, and then others without end. `isAtEnd`: the reader sees the last one. */
export function useFeedVideos(postId: string, isAtEnd: (count: number) => boolean) {
  const context = usePageContext();
  const [videos, setVideos] = useState<readonly FeedVideo[]>(() => {
    const target = Post.getTarget(postId);
    return target ? videoOf(target) : [];
  });
  const [isAnswered, setAnswered] = useState(false);
  /** The last load has brought none. */
  const isStuck = useRef(false);

  const load = async (ask: () => Promise<readonly Post[]>) => {
    isStuck.current = false;
    let added: readonly FeedVideo[] = [];
    try {
      added = (await ask()).flatMap(videoOf);
      setVideos((old) => [...old, ...added]);
    } catch (error) {
      ZqLogger.debug(`no more videos: ${error}`); // the next swipe tries again
    }
    isStuck.current = !added.length;
    setAnswered(true);
  };
  const loadMore = () => load(moreVideos);
  /** For a swipe at the last video, which leads nowhere: no page arrives then that would ask for more. */
  const unstick = () => {
    if (isStuck.current && isAtEnd(videos.length)) void loadMore();
  };
  const loadBoth = async () => {
    const [own, others] = await Promise.allSettled([postApi.getPostInfo(postId), moreVideos()]);
    if (others.status === "rejected") throw others.reason;
    if (own.status === "rejected") defaultOnError(own.reason); // the video's own post may be deleted: the others play
    return own.status === "rejected" ? others.value : [own.value, ...others.value];
  };
  /** For a page that has nothing to show yet. */
  const begin = () => {
    setAnswered(false);
    return Loading.during(context, load(loadBoth));
  };
  useEffect(() => void (Post.getTarget(postId) ? loadMore() : begin()), [context, postId]);

  const reconnect = useEffectEvent(() => {
    if (isAtEnd(videos.length)) void loadMore();
  });
  useEffect(
    () =>
      reaction(connectivity, (_, before) => {
        if (before === "none") reconnect();
      }),
    [],
  );
  // An answer without a video that can be played leaves as little to see as none.
  return { videos, isOffline: isAnswered && !videos.length, loadMore, unstick, begin };
}
