import type { ScrollerLoad, useScrollerList } from "#components/scroller/scroller.tsx";

/** Loads the head of the page anew. */
export type Reload = (load: ScrollerLoad) => Promise<void>;

type Frame = ReturnType<typeof useScrollerList>["frame"];

/** A pull in one of the page's lists is for the whole page. */
export function useReload(frame: Frame, reload: Reload): Frame & { isWholePulled: true } {
  return {
    ...frame,
    isWholePulled: true,
    async onLoad(load) {
      await Promise.all([frame.onLoad(load), load.isPulled && reload(load)]);
    },
  };
}
