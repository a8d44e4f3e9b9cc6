import { reaction } from "mobx";
import { useEffect } from "react";
import type { ScrollerLoad, useScrollerList } from "#components/scroller/scroller.tsx";
import { usePageContext } from "#toolkit/page_context.ts";

/** Loads the head of the page anew. */
export type Reload = (load: ScrollerLoad) => Promise<void>;

type Frame = ReturnType<typeof useScrollerList>["frame"];

/** A pull in one of the page's lists is for the whole page. On their own page readers come back from writing more. */
export function useReload(frame: Frame, reload: Reload, isOwn: boolean): Frame & { isWholePulled: true } {
  const page = usePageContext();
  const { controller } = frame;
  useEffect(() => {
    if (!isOwn) return;
    return reaction(
      () => page.isInSight,
      (isBack) => isBack && void controller.requestRefresh({ needMove: false }),
    );
  }, [page, controller, isOwn]);
  return {
    ...frame,
    isWholePulled: true,
    async onLoad(load) {
      await Promise.all([frame.onLoad(load), load.isPulled && reload(load)]);
    },
  };
}
