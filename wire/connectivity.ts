/** How the phone is connected. */
export type Connectivity = "wifi" | "mobile" | "none";

/** On this channel the host tells a change of the network, with the kind as data, where the web view can't see it. */
export const NETWORK_CHANNEL = "network";
