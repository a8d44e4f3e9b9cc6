import { Application } from "#core/application.ts";
import { whoActs } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";

/** Opens the membership page; guests log in first. */
export function useOpenMembership(query = "") {
  const context = usePageContext();
  return async () => {
    if (await whoActs()) await Application.router.navigateTo(context, `/my/upgraded/membership${query}`);
  };
}
