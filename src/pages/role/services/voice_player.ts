import { makeObservable, observableRef, runInAction } from "mobx";
import { hibridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { VoiceClip } from "./models.ts";

type PlayingStatus = "normal" | "loading" | "playing";

interface Played {
  key: string;
  status: PlayingStatus;
}

/** The app plays the clips, one at a time and the same whoever reads, and tells when it has stopped; this knows how the last one fares. */
class VoicePlayer {
  last?: Played;

  constructor() {
    makeObservable(this, { last: observableRef });
    hibridge.addListener("RoleVoiceStopEvent", () => {
      if (this.last?.status === "playing") this.#show(undefined); // otherwise the event is about the last clip
    });
  }

  statusOf(clip: VoiceClip): PlayingStatus {
    return this.last?.key === keyOf(clip) ? this.last.status : "normal";
  }

  /** Plays a clip, or stops it. Who has left `page` hears no more of a failure. */
  async toggle(clip: VoiceClip, page?: PageContext) {
    if (this.statusOf(clip) !== "normal") return this.stop();
    const key = keyOf(clip);
    const tap = this.#show({ key, status: "loading" });
    try {
      await hibridge.invoke(`/role/voice/${clip.voiceId ?? "0"}/play?url=${encodeURI(clip.voiceUrl ?? "")}`);
      if (this.last === tap) this.#show({ key, status: "playing" });
    } catch (error) {
      ZqLogger.error(`a voice can't be heard: ${error}`);
      if (this.last !== tap) return; // another clip has taken its place
      this.#show(undefined);
      if (!page?.isGone) Toast.show("播放失败，再试试吧");
    }
  }

  /** Silences the app. */
  stop() {
    this.#show(undefined);
    void hibridge.invoke("/role/voice/stop");
  }

  #show(played: Played | undefined) {
    runInAction(() => {
      this.last = played;
    });
    return played;
  }
}

const keyOf = ({ voiceId = "0", voiceUrl }: VoiceClip) => `${voiceId} ${voiceUrl}`;

export const voicePlayer = new VoicePlayer();
