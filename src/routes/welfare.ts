import { lazyPage } from "#toolkit/lazy_page.tsx";

/** What readers get for nothing, and the coin package. */
export const welfare = {
  Welfare: lazyPage(async () => (await import("#pages/welfare/welfare.tsx")).Welfare),
  WelfareMembershipScreen: lazyPage(
    async () => (await import("#pages/welfare_membership/welfare_membership_screen.tsx")).WelfareMembershipScreen,
  ),
  Record: lazyPage(async () => (await import("#pages/welfare_membership/record.tsx")).Record),
  TaskHistory: lazyPage(async () => (await import("#pages/welfare/task_history.tsx")).TaskHistory),
};
