import { EventBus } from "#packages/event_bus/event_bus.ts";
import type { VideoPlayer } from "#packages/kt_video_player/video_player.ts";

/** Another page of the flow has come to rest, or the same one again. */
export class ChangePageEvent {
  readonly name = "ChangePageEvent";
  constructor(
    readonly page: number,
    readonly originalUrl: string,
  ) {}
}

export class ChangeCurrentPlayerEvent {
  readonly name = "ChangeCurrentPlayerEvent";
  constructor(
    readonly player: VideoPlayer,
    /** Both are absent when the flow gets its players. */
    readonly oldPlayer?: VideoPlayer,
    readonly oldPage?: number,
  ) {}
}

/** The flow's own bus. */
export const EventBusShared = { eventBus: new EventBus() };
