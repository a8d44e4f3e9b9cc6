/*
 * Maps video data to the player's model, and shows a list of such models in a pager with a
 * transparent header. The pager is given small builders: one numbers the videos from 1, the other
 * offers a retry button when playing fails.
 */
import { ZqHeader, ZqHeaderBackButton } from "#components/header/header.tsx";
import { ZqImage } from "#components/image/image.tsx";
import type { VideoInfo } from "#components/post_item/video_info.ts";
import { ZqPagePlayer } from "#packages/zq_player/page_player.tsx";
import type { ZqPlayerPlayModel } from "#packages/zq_player/player_playmodel.ts";
import { DemoButton } from "./demo_button.tsx";
import css from "./video_flow.module.css";

/**
 * Plays the last entry of urlList, which must not be empty: at(-1) would then give undefined and
 * reading its url would throw.
 */
export const modelOf = ({ urlList, thumbnailUrl, width, height }: VideoInfo): ZqPlayerPlayModel => ({
  playUrl: urlList.at(-1)!.url,
  coverImage: thumbnailUrl,
  bufferBytes: 250,
  playerSize: { width, height },
});

/** A page of its own, with as little on the videos as can be. */
export const VideoFlow = ({ playModels }: { playModels: readonly ZqPlayerPlayModel[] }) => (
  <div className={css.page}>
    <ZqPagePlayer
      playModels={playModels}
      mute={false}
      loadingImage={<ZqImage src="resources/imgs/scroller-loading.webp" className={css.loading} />}
      overlayBuilder={(_, i) => <span className={css.title}>第{i + 1}个</span>}
      exceptionBuilder={(retry) => <DemoButton label="重试" onTap={retry} />}
    />
    <div className={css.header}>
      <ZqHeader backgroundColor="transparent" leading={<ZqHeaderBackButton color="#fff" />} />
    </div>
  </div>
);
