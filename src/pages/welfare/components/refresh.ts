import { useScroller } from "#components/scroller/scroller.tsx";
import { Loading } from "#core/modal/loading.tsx";
import { isLogin } from "#core/user/user.ts";
import { usePageContext } from "#toolkit/page_context.ts";

/** Loads the welfare page anew around the component, and leaves the reader where they are. */
export function useRefresh() {
  const scroller = useScroller()!;
  return () => scroller.requestRefresh({ needMove: false });
}

/** The same after a log-in: the page is covered until it is the reader's own. */
export function useRefreshCovered() {
  const context = usePageContext();
  const refresh = useRefresh();
  return () => Loading.during(context, refresh());
}

/** What a tap does: on a page that was loaded for a guest they may log in, and see it as it is for them. */
export function useReaderTap(isUserLogin: boolean) {
  const refresh = useRefresh();
  return async (act: () => unknown) => {
    if (isUserLogin) await act();
    else if (await isLogin()) await refresh();
  };
}
