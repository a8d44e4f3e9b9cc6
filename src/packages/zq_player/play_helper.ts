import { action, makeObservable, observable, observableRef } from "mobx";
import { AwakeScreen } from "#packages/kt_video_player/awake_screen.ts";
import { VideoPlayer } from "#packages/kt_video_player/video_player.ts";
import { VideoPlayerManager } from "#packages/kt_video_player/video_player_manager.ts";
import type { ZqPlayerPlayModel } from "./player_playmodel.ts";
import { ChangeCurrentPlayerEvent, ChangePageEvent, EventBusShared } from "./player_zqevent.ts";

const { eventBus } = EventBusShared;

/** Three players take turns: while one page plays, those before and after it are ready with their first picture. */
export class PlayerRing {
  /** The player of page i is at i modulo 3. */
  players: readonly VideoPlayer[] = [];
  /** The page that plays. */
  currentIndex = 0;
  /** The page around which the others are ready. It follows at rest, as that costs the phone more than a frame. */
  centre = 0;
  /** The reader has paused the current video. */
  isStopped = false;
  /** Until it is seen: a page that is covered at once was never in sight, and nothing would tell that it no longer is. */
  #isCovered = true;
  #isMuted = false;
  readonly #screen = new AwakeScreen();
  /** The page that each player is to show, also while the address is asked for. */
  readonly #wanted: number[] = [];
  #models: readonly ZqPlayerPlayModel[] = [];

  constructor(readonly flow: string) {
    makeObservable(this, { players: observableRef, centre: observable, isStopped: observable, revive: action });
  }

  playerOf(page: number) {
    return this.players[page % 3];
  }

  get current() {
    return this.playerOf(this.currentIndex);
  }

  setMuted(isMuted: boolean) {
    this.#isMuted = isMuted;
    for (const player of this.players) player.setMuted(isMuted);
  }

  /** More may have come at the end. */
  setModels(models: readonly ZqPlayerPlayModel[]) {
    this.#models = models;
    if (this.players.length) this.#loadAround();
  }

  /** Gives the flow its players, also anew after others have taken them. */
  revive() {
    if (this.players.length && this.players.every(({ state }) => state !== "ended")) return;
    this.release();
    VideoPlayerManager.renew();
    this.players = Array.from({ length: 3 }, () => new VideoPlayer());
    for (const player of this.players) player.element.loop = true;
    this.setMuted(this.#isMuted);
    this.#loadAround();
    const event = new ChangeCurrentPlayerEvent(this.flow, this.current!);
    queueMicrotask(() => eventBus.fire(event)); // the page around the flow listens from the end of this step
  }

  release() {
    this.#screen.release();
    for (const player of this.players) player.release();
    this.#wanted.length = 0;
  }

  /** The reader has let go, and the pages move to this one, or back to it. */
  arrive = action((page: number) => {
    const model = this.#models[page];
    if (!model) return;
    const oldPage = this.currentIndex;
    const oldPlayer = this.current;
    this.currentIndex = page;
    if (oldPage !== page) {
      this.isStopped = false;
      oldPlayer?.pause();
    }
    if (this.#wanted[page % 3] === page) this.play();
    else void this.#load(page);
    eventBus.fire(new ChangePageEvent(this.flow, page, model.playUrl));
    eventBus.fire(new ChangeCurrentPlayerEvent(this.flow, this.current!, oldPlayer, oldPage));
  });

  /** The pages stand still: readies those beside the current one. */
  rest = action(() => {
    this.centre = this.currentIndex;
    this.#loadAround();
  });

  /** Goes on, unless the reader has paused or can't see it. */
  play() {
    if (this.#isCovered || this.isStopped) return;
    this.#screen.keep();
    void this.current?.start();
  }

  #pause() {
    this.#screen.release();
    this.current?.pause();
  }

  toggle = action(() => {
    this.isStopped = this.current?.element.paused === false; // also a video that still loads
    if (this.isStopped) this.#pause();
    else this.play();
    return this.isStopped;
  });

  cover(isCovered: boolean) {
    this.#isCovered = isCovered;
    if (isCovered) return this.#pause();
    this.revive();
    this.play();
  }

  /** Loads all again after an error, and plays: a tap beside the button for it may have paused. */
  retry = action(() => {
    this.isStopped = false;
    VideoPlayerManager.renew();
    for (const player of this.players) player.reset();
    this.#wanted.length = 0;
    this.#loadAround();
  });

  #loadAround() {
    for (const page of [this.currentIndex, this.currentIndex - 1, this.currentIndex + 1]) void this.#load(page);
  }

  /** Readies a page: from its beginning, if its player holds the video already. */
  async #load(page: number) {
    const model = this.#models[page];
    const player = this.playerOf(page);
    if (!model || !player) return;
    const slot = page % 3;
    const isHeld = this.#wanted[slot] === page && !player.error;
    this.#wanted[slot] = page;
    try {
      const source = await VideoPlayerManager.proxyURL(model.playUrl);
      if (this.#wanted[slot] !== page) return; // a newer page has taken the player
      if (!isHeld || !player.source) player.open(source);
      else if (page !== this.currentIndex && player.isPlayable) {
        player.pause();
        player.rewind();
      }
    } catch (error) {
      player.fail(String(error));
      throw error;
    }
    if (page === this.currentIndex) this.play();
  }
}
