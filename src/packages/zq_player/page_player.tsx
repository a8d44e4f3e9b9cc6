import { observer } from "mobx-react-lite";
import { type ReactNode, useId, useLayoutEffect, useRef, useState } from "react";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./flow.module.css";
import { followPages } from "./follow_pages.ts";
import { PlayerRing } from "./play_helper.ts";
import type { ZqPlayerPlayModel } from "./player_playmodel.ts";
import { type FirstFrameReport, VideoPage } from "./video_page.tsx";

interface ZqPagePlayerProps {
  /** Names it in its events. */
  flow?: string;
  /** More may follow, at the end. */
  playModels: readonly ZqPlayerPlayModel[];
  mute: boolean;
  /** Shown while a video has to wait. */
  loadingImage: ReactNode;
  /** What stands on a video. */
  overlayBuilder(context: PageContext, index: number): ReactNode;
  /** Stands for a video that can't be played. */
  exceptionBuilder(retry: () => void): ReactNode;
  /** A tap has paused the video, or lets it go on. */
  onPlayStateChanged?(isPaused: boolean): void;
  onFirstFrame?(report: FirstFrameReport, player: VideoPlayer): void;
}

/** Videos over the whole screen, one a page, which the reader swipes up and down. */
export const ZqPagePlayer = observer(function ZqPagePlayer(props: ZqPagePlayerProps) {
  const { playModels, mute, loadingImage, overlayBuilder, exceptionBuilder, onPlayStateChanged, onFirstFrame } = props;
  const context = usePageContext();
  const pager = useRef<HTMLDivElement>(null);
  const id = useId();
  const { flow = id } = props;
  const [ring] = useState(() => new PlayerRing(flow));

  useLayoutEffect(() => ring.setModels(playModels), [ring, playModels]);
  useLayoutEffect(() => {
    ring.revive();
    return () => ring.release();
  }, [ring]);
  useLayoutEffect(() => ring.setMuted(mute), [ring, mute]);
  // Before anybody can swipe: after a swipe that nobody has heard the next video would not be ready.
  useLayoutEffect(
    () =>
      followPages(pager.current!, {
        onArrive: (page) => ring.arrive(page),
        onRest: () => ring.rest(),
      }),
    [ring],
  );

  const toggle = () => {
    const isPaused = ring.toggle();
    onPlayStateChanged?.(isPaused);
  };
  return (
    <VisibilityWrapper onVisible={() => ring.cover(false)} onInvisible={() => ring.cover(true)}>
      <div ref={pager} className={css.pager}>
        {playModels.map((model, i) => {
          const distance = Math.abs(i - ring.centre);
          const player = ring.playerOf(i);
          return (
            <section key={i} className={css.page} data-near={distance < 2}>
              {distance < 2 && player && (
                <VideoPage
                  model={model}
                  player={player}
                  flow={flow}
                  index={i}
                  isCurrent={!distance}
                  next={playModels[i + 1]}
                  isStopped={!distance && ring.isStopped}
                  onToggle={toggle}
                  overlay={overlayBuilder(context, i)}
                  loadingImage={loadingImage}
                  exceptionBuilder={() => exceptionBuilder(ring.retry)}
                  onFirstFrame={onFirstFrame}
                />
              )}
            </section>
          );
        })}
      </div>
    </VisibilityWrapper>
  );
});
