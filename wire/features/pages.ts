interface Insets {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

declare module "../contract.ts" {
  interface AppChannels {
    zq_navigator: {
      /** Opens what the module does not draw: a web page, or a screen of the app's own, all of which `AppScreens` lists. */
      navigateTo(data: { url: string }): void;
      /** The paths that the module draws, told once at its start. */
      registPaths(data: { paths: string[] }): void;
    };
    /** The containers that the module's pages fill, by the addresses that the app has chosen for them. */
    page_stack: {
      /** Closes a container. */
      popNative(data: { addr: string; needsAnimation: boolean }): boolean;
      /** Turns the system's back swipe on or off. */
      enablePanNavigation(data: { addr: string; enable: boolean }): void;
      /** The app's own views over a container, by name. */
      overlayNames(data: { addr: string }): string[];
      configOverlays(data: {
        addr: string;
        configs: Record<string, { hidden: 0 | 1; alpha: number; animation: 0 | 1 }>;
      }): void;
      /** A picture of these overlays as they are now. */
      currentOverlayTexture(data: { addr: string; names: string[] }): Uint8Array<ArrayBuffer> | null;
    };
  }
  interface ModuleChannels {
    page_stack: {
      /** All containers, each as the URL of its first page with "addr", and the one in front. */
      setPages(data: { query: { pages: readonly string[]; current: string } }): number;
      pageExists(data: { query: { addr: string } }): { exist: boolean };
      /** What the app's own bars cover of a container, in pixels. */
      containerInfoUpdate(data: { query: { target: string; info: Insets } }): number;
      /** The phone's back button: false when the container in front has no page to go back to. */
      popPage(data: { query: Nothing }): { result: boolean };
      /** The addresses of the pages on each other in a container, the one in front last. */
      pageHistory(data: { query: { current?: string } }): string[];
      /** For a page that listens to such an event by `onPageEvent`; it gets the inner `query`. */
      pageEvent(data: { query: { addr: string; event: string; query?: Record<string, unknown> } }): { result: number };
      /** Asks for `enablePanNavigation` anew. */
      resetPanGesture(data: { query: Nothing }): { result: number };
      /** Whether the reader sees the module: "paused" when a native screen covers it or the app goes to the back. */
      updateLifecycle(data: { query: { lifecycle: "resumed" | "inactive" | "paused" | "detached" } }): number;
    };
  }
  interface AppEvents {
    /** Back to the main tabs, and to the tab that the URL names. */
    PopToRoot(data: { url?: string }): void;
    /** The book store may ask whether to renew a membership. */
    storeVeltPopup(): void;
  }
  interface ModuleEvents {
    mainScreenInvisible(data: Nothing): void;
    mainScreenRevisible(data: Nothing): void;
  }
  interface ModulePaths {
    /** Whether a bought chapter may offer a coupon. */
    "/membership/reader/canShowCouponTipsButton"(): boolean;
  }
}
