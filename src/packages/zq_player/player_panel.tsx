import { observer } from "mobx-react-lite";
import { type MouseEvent, type ReactNode, useEffect, useRef, useState } from "react";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import css from "./player.module.css";
import { ZqPlayerSlider } from "./player_slider.tsx";

export interface DefaultPlayerPanelProps {
  player: VideoPlayer;
  /** The reader has paused. */
  isStopped: boolean;
  onToggle(): void;
  /** What stands on the video. A double tap is its own. */
  overlay?: ReactNode;
  /** Shown while the video has to wait. */
  loadingImage: ReactNode;
  exceptionBuilder(): ReactNode;
}

const PINK = "#FF6188";
/** Short waits are not worth a sign. */
const PATIENCE = 1000;
const DOUBLE_TAP = 280;
/** Shorter videos need no bar, in seconds. */
const SHORT = 20;

/** What lies over a video: a tap pauses it or lets it go on. */
export const DefaultPlayerPanel = observer(function DefaultPlayerPanel(props: DefaultPlayerPanelProps) {
  const { player, overlay, loadingImage, exceptionBuilder } = props;
  const isStopped = props.isStopped || player.needsTap;
  const { isBuffering, error, duration } = player;
  const [isWaiting, setIsWaiting] = useState(false);
  const tap = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!isBuffering) return;
    const timer = setTimeout(() => setIsWaiting(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setIsWaiting(false);
    };
  }, [isBuffering]);
  useEffect(() => () => clearTimeout(tap.current), []);

  const count = ({ target, nativeEvent }: MouseEvent) => {
    const control = (target as Element).closest("button, a");
    if (control && !control.matches(`.${css.area}`)) return;
    const isSecond = tap.current !== undefined;
    clearTimeout(tap.current);
    const isForSound = nativeEvent === player.soundClick;
    const end = () => {
      tap.current = undefined;
      if (!isForSound) props.onToggle();
    };
    tap.current = isSecond ? undefined : setTimeout(end, DOUBLE_TAP);
  };

  return (
    // biome-ignore lint/a11y: the button inside does the same; what stands on the video lets taps through to here
    <div className={css.panel} onClick={count}>
      <button type="button" className={css.area} aria-label={isStopped ? "播放" : "暂停"}>
        <svg className={css.icon} data-shown={isStopped && !error} viewBox="0 0 56 62" aria-hidden="true">
          <path d="M4 6.500v49c0 3.400 3.600 5.400 6.500 3.700l41-24.500c2.800-1.700 2.800-5.800 0-7.500l-41-24.400C7.600 1.100 4 3.100 4 6.500Z" />
        </svg>
      </button>
      {error ? (
        <div className={css.middle}>{exceptionBuilder()}</div>
      ) : (
        isWaiting && !isStopped && <div className={css.middle}>{loadingImage}</div>
      )}
      {overlay && (
        <>
          <div className={css.overlay}>{overlay}</div>
          {Math.floor(duration) >= SHORT && (
            <div className={css.bottom}>
              <ZqPlayerSlider player={player} played={PINK} />
            </div>
          )}
        </>
      )}
    </div>
  );
});
