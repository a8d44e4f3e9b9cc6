import { EventBus } from "#packages/event_bus/event_bus.ts";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";

/** Another page of a flow has come to rest, or the same one again. */
export class ChangePageEvent {
  readonly name = "ChangePageEvent";
  constructor(
    readonly flow: string,
    readonly page: number,
    readonly originalUrl: string,
  ) {}
}

export class ChangeCurrentPlayerEvent {
  readonly name = "ChangeCurrentPlayerEvent";
  constructor(
    readonly flow: string,
    readonly player: VideoPlayer,
    /** Both are absent when the flow gets its players. */
    readonly oldPlayer?: VideoPlayer,
    readonly oldPage?: number,
  ) {}
}

/** The flows' own bus. Each event names its flow, as several may be open. */
export const EventBusShared = { eventBus: new EventBus() };
