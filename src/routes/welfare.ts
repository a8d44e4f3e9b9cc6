import { lazyPage } from "#toolkit/lazy_page.tsx";

/** What readers get for nothing, and the coin package. */
export const welfare = {
  Welfare: lazyPage(async () => (await import("#pages/welfare/welfare.tsx")).Welfare),
  TaskHistory: lazyPage(async () => (await import("#pages/welfare/task_history.tsx")).TaskHistory),
};
