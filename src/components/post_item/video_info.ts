import { by, list, model, real, text } from "#core/model/decode.ts";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import { VideoPlayerManager } from "#packages/kt_video_player/video_player_manager.ts";

/** A number whose fraction does not count. */
const whole = by((found) => {
  const value = real.read(found, {});
  return value === undefined ? value : Math.trunc(value);
});

/** One of the forms in which the service offers a video. */
class VideoInfoUrlItem extends model({
  quality: whole.or(1),
  bitrate: whole.or(0),
  size: whole.or(0),
  url: text.or(""),
}) {}

/** A picture more than this much taller than it is wide fills its place and loses its edges. */
const TALL = 1.7;

/** The video of a post. */
export class VideoInfo extends model({
  id: text,
  duration: whole.or(0),
  /** Posts play the last. */
  urlList: list(VideoInfoUrlItem).or([]),
  thumbnailUrl: text.or(""),
  height: whole.or(0),
  width: whole.or(0),
  fps: whole.or(12),
}) {
  #playUrl?: string;

  /** The service has finished preparing it. */
  get playable() {
    return this.urlList.length > 0;
  }

  get thumbnailFit() {
    return this.height / this.width > TALL ? "cover" : "contain";
  }

  /** The address for a player. */
  async playUrl() {
    if (this.#playUrl) return this.#playUrl;
    this.#playUrl = await VideoPlayerManager.proxyURL(this.urlList.at(-1)!.url);
    return this.#playUrl;
  }

  /** Has a player load it, without sound. */
  async preloadBy(player: VideoPlayer) {
    const source = await this.playUrl();
    player.setMuted(true);
    if (player.source !== source || player.error) player.open(source);
  }

  async startBy(player: VideoPlayer) {
    await this.preloadBy(player);
    await player.start();
  }
}
