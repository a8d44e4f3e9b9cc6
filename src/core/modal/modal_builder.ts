import type { ReactNode } from "react";
import { whenReaderLeaves } from "#core/user/reader.ts";
import type { Navigator } from "#toolkit/navigator.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { NewRoute } from "#toolkit/route.ts";

/** Makes a pop-up's content. It gets the pop-up's own context, whose `close(result)` closes just that. */
export type ModalBuilder = (context: PageContext) => ReactNode;

export interface PopupOptions {
  /** It stays open when its reader logs out: it is no reader's own, or follows whoever reads by itself. */
  isForAnyone?: boolean;
}

/**
 * Opens a dialog or sheet from a page. It closes when its reader logs out, as the next one is not to pay, write or
 * decide on it. From a page that has closed nothing opens: the reader is elsewhere.
 */
export async function openPopup<T>(
  opener: PageContext,
  popup: NewRoute,
  { isForAnyone = false, navigator = opener.navigator }: PopupOptions & { navigator?: Navigator } = {},
) {
  if (opener.isGone) return;
  const closed = navigator.push<T>({ ...popup, opener });
  const { context } = navigator.top!;
  const unfollow = isForAnyone ? undefined : whenReaderLeaves(() => context.close());
  const result = await closed;
  unfollow?.();
  return result;
}
