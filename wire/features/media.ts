declare module "../contract.ts" {
  interface AppMethods {
    /** Puts the picture at this address into the phone's album; false when it can't. */
    "image.save"(address: string): boolean;
    /** Hides the phone's status bar or shows it again. */
    "statusBar.hidden"(isHidden: boolean): void;
  }
  interface AppChannels {
    /** The app's cache of videos: a proxy through which they play, and which can fetch their beginnings ahead. */
    kt_video_player: {
      startCacheServer(data: { maxCacheLength: number; globalHeaders: Record<string, string> }): void;
      /** The address to play instead of this one. */
      getProxyURL(url: string): string;
      addPreloadURL(data: { url: string; preloadBytes: number; additionalHeaders: Record<string, string> }): void;
      cancelPreloadURLIfNeeded(url: string): void;
      cancelAnyPreloads(): void;
    };
  }
  interface AppPaths {
    "/device/deviceName"(): { deviceName: string };
    /** Hides the phone's status bar ("true") or shows it again. */
    "/statusBar/hidden/:isHidden"(): void;
  }
}
