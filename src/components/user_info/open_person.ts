import { Application } from "#core/application.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { User } from "./user.ts";

/** Opens the page of a reader. Who is anonymous, or has left, has none. */
export function openPerson(context: PageContext, { userId }: User, query = "") {
  if (userId && userId !== "0") void Application.router.navigateTo(context, `/person/${userId}${query}`);
}
