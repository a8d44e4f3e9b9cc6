import type { ReactNode } from "react";
import type { PageContext } from "#toolkit/page_context.ts";
import type { NewRoute } from "#toolkit/route.ts";

/** Makes a pop-up's content. It gets the pop-up's own context, whose `close(result)` closes just that. */
export type ModalBuilder = (context: PageContext) => ReactNode;

/** Opens a dialog or sheet from a page. From one that has gone nothing opens: the reader is elsewhere. */
export async function openPopup<T>(opener: PageContext, popup: NewRoute, navigator = opener.navigator) {
  if (!opener.isGone) return navigator.push<T>({ ...popup, opener });
}
