/** On this channel the module says how the phone's bars are to look: the method "style" with a `StatusBarStyle`. */
export const STATUS_BAR_CHANNEL = "status_bar";

/** The colour of the icons; a navigation bar with buttons has the other one as its background. */
export type StatusBarStyle = "light" | "dark";
