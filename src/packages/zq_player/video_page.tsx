import { when } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent } from "react";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import { VideoPlayerManager } from "#packages/kt_video_player/video_player_manager.ts";
import { DefaultPlayerPanel, type DefaultPlayerPanelProps } from "./player_panel.tsx";
import type { ZqPlayerPlayModel } from "./player_playmodel.ts";
import { ZqPlayerView } from "./player_view.tsx";
import { ChangePageEvent, EventBusShared } from "./player_zqevent.ts";

/** How long a loaded video took to move, in milliseconds, and how long it is, in seconds. */
export interface FirstFrameReport {
  cost: number;
  duration: number;
}

interface VideoPageProps extends DefaultPlayerPanelProps {
  model: ZqPlayerPlayModel;
  flow: string;
  index: number;
  isCurrent: boolean;
  /** Its beginning is fetched while this one plays. */
  next?: ZqPlayerPlayModel;
  onFirstFrame?(report: FirstFrameReport, player: VideoPlayer): void;
}

/** The first bytes, which tell a player what it needs to begin. */
const PRELOAD_BYTES = 250;

/** One page of the flow. */
export const VideoPage = observer(function VideoPage(props: VideoPageProps) {
  const { model, player, flow, index, isCurrent, next, onFirstFrame, ...panel } = props;
  const isWaiting = player.state === "started" && player.isBuffering;

  // What plays comes first: nothing is fetched ahead while it has to wait.
  const nextUrl = next?.playUrl;
  useEffect(() => {
    if (!isCurrent) return;
    if (isWaiting) void VideoPlayerManager.cancelAnyPreloads();
    else if (nextUrl) void VideoPlayerManager.addPreloadURL(nextUrl, PRELOAD_BYTES);
  }, [isCurrent, isWaiting, nextUrl]);
  useEffect(() => () => void VideoPlayerManager.cancelPreloadURLIfNeeded(model.playUrl), [model.playUrl]);

  const report = useEffectEvent((cost: number) =>
    onFirstFrame?.({ cost: Math.floor(cost), duration: Math.floor(player.duration) }, player),
  );
  useEffect(() => {
    let start = 0;
    let unwait: (() => void) | undefined;
    const begin = () => {
      start = performance.now();
    };
    const unfollow = player.follow(() => {
      if (!start) return;
      report(performance.now() - start);
      unfollow();
    });
    const unlisten = EventBusShared.eventBus.on(ChangePageEvent, (event) => {
      if (event.flow === flow && event.page === index) unwait ??= when(() => player.isPlayable, begin);
    });
    return () => {
      unfollow();
      unlisten();
      unwait?.();
    };
  }, [player, flow, index]);

  return (
    <ZqPlayerView player={player} cover={model.coverImage}>
      <DefaultPlayerPanel player={player} {...panel} />
    </ZqPlayerView>
  );
});
