import { NoHandlerError } from "#wire/port_link.ts";
import { STATUS_BAR_CHANNEL, type StatusBarStyle } from "#wire/status_bar.ts";
import { hostLink } from "./host_port.ts";

/** Gives the phone's bars light or dark icons. A host that does not offer it keeps its own. */
export function setStatusBar(icons: StatusBarStyle) {
  hostLink.call(STATUS_BAR_CHANNEL, "style", icons).catch((error) => {
    if (!(error instanceof NoHandlerError)) throw error;
  });
}
