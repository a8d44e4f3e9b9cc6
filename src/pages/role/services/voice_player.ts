import { action, makeObservable, observable } from "mobx";
import { hibridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { VoiceClip } from "./models.ts";

export type PlayingStatus = "normal" | "loading" | "playing";

/** The app plays the clips, and tells when one has stopped; this knows how each fares, for all buttons together. */
class VoicePlayer {
  /** By clip; what is not in it is silent. */
  readonly #statuses = observable.map<string, PlayingStatus>();
  /** The taps whose answers still count, by clip. */
  readonly #taps = new Map<string, object>();

  constructor() {
    makeObservable<VoicePlayer, "setStatus" | "reset">(this, { setStatus: action, reset: action });
    hibridge.addListener("RoleVoiceStopEvent", () => this.reset());
  }

  statusOf(clip: VoiceClip): PlayingStatus {
    return this.#statuses.get(keyOf(clip)) ?? "normal";
  }

  /** Plays a clip, or stops it. */
  async toggle(clip: VoiceClip) {
    if (this.statusOf(clip) !== "normal") return this.stop();
    const key = keyOf(clip);
    const tap = {};
    this.#taps.set(key, tap);
    this.setStatus(key, "loading");
    // The app may stop the clip before this one first, and say so: the answer counts all the same.
    const counts = () => this.#taps.get(key) === tap;
    try {
      await hibridge.invoke(`/role/voice/${clip.voiceId ?? "0"}/play?url=${encodeURI(clip.voiceUrl ?? "")}`);
      if (counts()) this.setStatus(key, "playing");
    } catch (error) {
      ZqLogger.error(`a voice can't be heard: ${error}`);
      if (!counts()) return;
      this.setStatus(key, "normal");
      Toast.show("播放失败，再试试吧");
    }
  }

  /** Silences the app. */
  stop() {
    this.#taps.clear();
    this.reset();
    void hibridge.invoke("/role/voice/stop");
  }

  private reset() {
    this.#statuses.clear();
  }

  private setStatus(key: string, status: PlayingStatus) {
    this.#statuses.set(key, status);
  }
}

const keyOf = ({ voiceId = "0", voiceUrl }: VoiceClip) => `${voiceId} ${voiceUrl}`;

export const voicePlayer = new VoicePlayer();
