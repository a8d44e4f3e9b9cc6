/*
 * Shows a post's video as a notice while it is not playable, as a still cover, or as a player
 * beneath that cover. `ThumbnailVideo` chooses among them, `PlayingVideo` ties an `InlineVideo` to
 * what is visible on the screen, and `Thumbnail` draws both the still and the playing form.
 */
import { observer } from "mobx-react-lite";
import { type CSSProperties, type MouseEvent, useEffect, useState } from "react";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqPlayerSlider } from "#packages/zq_player/player_slider.tsx";
import { ZqPlayerView } from "#packages/zq_player/player_view.tsx";
import { useAutoPlay } from "./auto_play.ts";
import { InlineVideo } from "./inline_video.ts";
import css from "./thumbnail_video.module.css";
import type { VideoInfo } from "./video_info.ts";

interface ThumbnailVideoProps {
  video: VideoInfo;
  /** Plays by itself on Wi-Fi also on phones that are not up to it in lists. */
  forceAutoPlay?: boolean;
  /**
   * Without it the cover is a disabled button.
   */
  onTap?: () => void;
  /** Told every two seconds and at the end, in seconds. */
  onProgress?(progress: { duration: number; current: number }): void;
}

/** The video of a post: its cover, over which it plays by itself on Wi-Fi. */
export const ThumbnailVideo = observer(function ThumbnailVideo(props: ThumbnailVideoProps) {
  const { video, forceAutoPlay = false, onTap } = props;
  // Called before the early return below, because hooks have to run in the same order at each
  // render.
  const isPlaying = useAutoPlay(forceAutoPlay);
  if (!video.playable) {
    return (
      <div className={css.unready}>
        <SvgIcon name="resources/icons/video.svg" width={ppx(60)} color="var(--secondary1)" />
        视频解码中
      </div>
    );
  }
  // The key gives another video a fresh `PlayingVideo`. Without it the `InlineVideo` of the
  // previous one would stay, as state is set up once per mount.
  return isPlaying ? <PlayingVideo key={video.id} {...props} /> : <Thumbnail video={video} onTap={onTap} />;
});

const PlayingVideo = observer(function PlayingVideo({ video, onTap, onProgress }: ThumbnailVideoProps) {
  const [playing] = useState(() => new InlineVideo(video));
  // The callback may be a new function at each render, while `playing` lives as long as the
  // component. Assigning it here keeps the latest one in use without starting the video over.
  useEffect(() => {
    playing.onProgress = onProgress;
  }, [playing, onProgress]);
  // Leaves on unmounting too, not just when the wrapper tells that the video is out of sight.
  useEffect(() => () => playing.leave(), [playing]);
  return (
    <VisibilityWrapper
      visibleFraction={1}
      invisibleFraction={0.8}
      onVisible={() => playing.enter()}
      onInvisible={() => playing.leave()}
    >
      <Thumbnail video={video} onTap={onTap} playing={playing} />
    </VisibilityWrapper>
  );
});

const Thumbnail = observer(function Thumbnail({
  video,
  onTap,
  playing,
}: Pick<ThumbnailVideoProps, "video" | "onTap"> & { playing?: InlineVideo }) {
  const { width, height, thumbnailUrl, thumbnailFit } = video;
  // Custom properties for the stylesheet; the cast is there because `CSSProperties` does not know
  // them. A video of 1080 by 1920 has the fit "cover" and is placed at the top, one of 1080 by
  // 1440 has "contain" and is centred.
  const style = {
    "--shape": `${width} / ${height}`,
    "--fit": thumbnailFit,
    "--place": thumbnailFit === "cover" ? "top" : "center",
  } as CSSProperties;
  // Undefined for a still cover, which then stands alone.
  const player = playing?.player;
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the card below it leads elsewhere
    onTap?.();
  };
  // 1920 by 1080 is wide; a square counts as tall.
  const isWide = height > 0 && height < width; // a width alone would leave the video no height
  return (
    <div className={isWide ? css.wide : css.tall} style={style}>
      {player && (
        <ZqPlayerView player={player} cover="">
          <div className={css.progress}>
            <ZqPlayerSlider player={player} played="var(--primary1)" />
          </div>
        </ZqPlayerView>
      )}
      <button
        type="button"
        className={css.cover}
        data-shown={playing?.isCovered ?? true}
        aria-label="播放视频"
        disabled={!onTap}
        onClick={tap}
      >
        {thumbnailUrl && (
          <img src={thumbnailUrl} alt="" loading="lazy" onError={(event) => event.currentTarget.remove()} />
        )}
        <span className={css.mark}>
          <svg viewBox="0 0 12 14" aria-hidden="true">
            <path d="M0 1.200v11.600c0 .9 1 1.500 1.800 1l9.600-5.800c.8-.5.8-1.600 0-2.100L1.800.2C1-.3 0 .300 0 1.200Z" />
          </svg>
        </span>
      </button>
    </div>
  );
});
