declare module "../contract.ts" {
  interface AppPaths {
    /** Whether day and night follow the phone's own setting: 1 is yes, -1 a phone without one. */
    "/decorate/darkMode/status"(): { status: number };
    "/decorate/darkMode/follow"(): void;
    "/decorate/darkMode/unfollow"(): void;
    /** The theme that the reader last wore by night ("1") or by day ("0"): by the look at present, the one in use. */
    "/decorate/theme/last"(query: { isDark: "0" | "1" }): { id: string };
    /** 2: the app has this version of the theme's package. 1: it needs nothing to be done. Else it must be downloaded. */
    "/decorate/theme/:id/status"(query: { updateTime: string }): { status: number };
    "/decorate/theme/:id/download"(query: { url: string; updateTime: string }): void;
    /** The app wears the theme, and hands it over. Without a query: one that it has. */
    "/decorate/theme/:id/use"(query?: { url: string; updateTime: string }): void;
    /** What the reader reads on, and its packages, as with themes. */
    "/decorate/background/using"(): { id: string };
    "/decorate/background/:id/status"(query: { updateTime: string }): { status: number };
    "/decorate/background/:id/download"(query: { url: string; updateTime: string }): void;
    "/decorate/background/:id/use"(): void;
  }
}
