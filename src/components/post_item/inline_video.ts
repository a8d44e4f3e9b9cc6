import { action, makeObservable, observable, observableRef } from "mobx";
import { Debouncer } from "#core/debounce/debounce.ts";
import { sendMonitorRecord } from "#core/http/monitor/monitor_report.ts";
import { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import type { VideoInfo } from "./video_info.ts";

/** The videos that are wholly in sight, in the order in which they came there. Only the first plays. */
const queue = new Set<InlineVideo>();
/** Videos that rush past load nothing. */
const debouncer = new Debouncer(500);
const first = () => queue.values().next().value;

/** Seconds between two reports of the progress. */
const STEP = 2;
const PAUSE = 500;

type Progress = (progress: { duration: number; current: number }) => void;

/** A video that plays in its post, without sound, while it shows whole. */
export class InlineVideo {
  player?: VideoPlayer;
  /** Whether the cover hides the video. */
  isCovered = true;
  #told = 0;
  #startTime?: number;
  #waitTime?: number;
  #timer?: ReturnType<typeof setTimeout>;
  #listeners = new AbortController();

  onProgress?: Progress;

  constructor(readonly video: VideoInfo) {
    makeObservable(this, { player: observableRef, isCovered: observable, leave: action });
  }

  enter() {
    queue.add(this);
    debouncer.run(() => void this.#prepare());
  }

  leave() {
    if (queue.delete(this)) debouncer.run(() => void first()?.start()); // another video may have waited for its turn
    clearTimeout(this.#timer);
    this.#listeners.abort();
    this.player?.release();
    this.player = undefined;
    this.isCovered = true;
  }

  async #prepare() {
    await this.video.preloadBy(this.#readyPlayer());
    await first()?.start();
  }

  async start() {
    const player = this.#readyPlayer();
    if (player.state === "started") return;
    this.#startTime = performance.now();
    this.#waitTime = undefined; // it may have gone out of sight while it waited
    await this.video.startBy(player);
  }

  /** Its player, or a new one where it has none or others have taken it. */
  #readyPlayer() {
    if (!this.player || this.player.state === "ended") this.#makePlayer();
    return this.player!;
  }

  #makePlayer = action(() => {
    this.#listeners.abort();
    this.#listeners = new AbortController();
    const { signal } = this.#listeners;
    const player = new VideoPlayer();
    const on = (event: string, listener: () => void) => player.element.addEventListener(event, listener, { signal });
    on("playing", () => this.#onPlaying());
    on("timeupdate", () => this.#onStep(player));
    on("pause", () => this.#onPause(player));
    on("ended", () => this.#onEnd(player));
    on("waiting", () => {
      if (player.state === "started") this.#waitTime = performance.now();
    });
    on("error", () => this.#cover(true));
    on("emptied", () => this.#cover(true)); // another video has taken the phone's decoder
    this.player = player;
  });

  #cover = action((isCovered: boolean) => {
    this.isCovered = isCovered;
  });

  #after(time: number, act: () => void) {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(act, time);
  }

  #onPlaying() {
    this.#after(100, () => this.#cover(false)); // the video's first picture is there by then
    if (this.#waitTime) this.#report("stutter", this.#waitTime);
    this.#waitTime = undefined;
  }

  #onStep(player: VideoPlayer) {
    const { position, duration } = player;
    if (first() !== this && player.state === "started") return player.pause();
    if (this.#startTime) this.#report("cost", this.#startTime);
    this.#startTime = undefined;
    if (!duration || position === duration || position - this.#told < STEP) return;
    this.#told = position;
    this.onProgress?.({ duration, current: position });
  }

  /** Another video's turn has come, or the phone wants quiet, as for a call. */
  #onPause(player: VideoPlayer) {
    if (player.element.ended) return;
    player.rewind();
    this.#after(0, () => this.#cover(true));
  }

  #onEnd(player: VideoPlayer) {
    const { duration } = player;
    this.#waitTime = undefined;
    this.#told = 0;
    if (duration) this.onProgress?.({ duration, current: duration });
    this.#after(PAUSE, () => (first() === this ? void player.start() : this.#cover(true)));
  }

  #report(kind: "cost" | "stutter", since: number) {
    const { id, duration, fps, width, height, urlList } = this.video;
    const { bitrate, quality, size } = urlList.at(-1)!;
    void sendMonitorRecord(kind === "cost" ? "videoStart" : "videoStutter", {
      videoId: id,
      duration,
      bitrate,
      fps,
      quality,
      resolution: `${width}_${height}`,
      size,
      [kind]: Math.floor(performance.now() - since),
    });
  }
}
