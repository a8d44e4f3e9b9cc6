import { Application } from "#core/application.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { User } from "./user.ts";

/** Who is anonymous, or has left, has none. */
export const hasPage = ({ userId }: Pick<User, "userId">) => !!userId && userId !== "0";

/** Opens the page of a reader who has one. */
export function openPerson(context: PageContext, user: User, query = "") {
  if (hasPage(user)) void Application.router.navigateTo(context, `/person/${user.userId}${query}`);
}
