import { type ReactNode, useLayoutEffect, useRef } from "react";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import css from "./player.module.css";

interface ZqPlayerViewProps {
  /** Absent: only the cover is there. */
  player?: VideoPlayer;
  /** Seen until the video's first picture; empty: black. */
  cover: string;
  /** What lies over the video. */
  children?: ReactNode;
}

/** The place of a video: its player's element stands here as long as no other place takes it. */
export function ZqPlayerView({ player, cover, children }: ZqPlayerViewProps) {
  const screen = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!player) return;
    const place = screen.current!;
    place.append(player.element);
    return () => {
      if (player.element.parentElement === place) player.element.remove();
    };
  }, [player]);
  return (
    <div className={css.view}>
      {cover && <img src={cover} alt="" onError={(event) => event.currentTarget.remove()} />}
      <div ref={screen} className={css.screen} />
      {children}
    </div>
  );
}
