import { Application } from "#core/application.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { callKeyboard } from "./call_keyboard.ts";

/** Opens a page that begins with a text field, as `navigateTo` does: the keyboard comes up with the tap. */
export function openToWrite<T>(context: PageContext, ...page: [url: string, options?: { transition: "nativeModal" }]) {
  const wasInFront = context.isInFront;
  const closed = Application.router.navigateTo<T>(context, ...page);
  if (wasInFront && !context.isInFront) callKeyboard(); // otherwise the page has opened elsewhere, or not at all
  return closed;
}
