import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";

/**
 * Shows a pop-up to readers whom it concerns, and gives whether it did. It asks the service first: a reader who has
 * gone to another tab or page meanwhile, as `isSeen` tells, is shown nothing.
 */
export type PagePopup = (context: PageContext, isSeen: () => boolean) => Promise<boolean>;

/** The first pop-up that has something to say is the only one. */
export async function showFirstPopup(
  popups: readonly PagePopup[],
  context: PageContext,
  isSeen = () => context.isInFront,
) {
  try {
    for (const show of popups) if (!isSeen() || (await show(context, isSeen))) return;
  } catch (error) {
    ZqLogger.error(`the page's pop-ups: ${error}`);
  }
}
