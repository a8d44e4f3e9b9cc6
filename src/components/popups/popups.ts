import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";

/** Shows a pop-up to the readers whom it concerns, and tells whether it did. */
export type PagePopup = (context: PageContext) => Promise<boolean>;

/** The first pop-up that has something to say is the only one. */
export async function showFirstPopup(popups: readonly PagePopup[], context: PageContext) {
  try {
    for (const show of popups) if (await show(context)) return;
  } catch (error) {
    ZqLogger.error(`the page's pop-ups: ${error}`);
  }
}
