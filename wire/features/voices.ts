declare module "../contract.ts" {
  interface AppPaths {
    /** Plays a character's clip. The address stands in the path as it is, so it ends only with the path. */
    "/role/voice/:voiceId/play"(query?: { url: string }): void;
    "/role/voice/stop"(): void;
  }
  interface AppEvents {
    /** A clip has ended, or another one or the module has stopped it. */
    RoleVoiceStopEvent(): void;
  }
}
