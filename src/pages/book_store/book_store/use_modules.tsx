import { type ReactElement, useState } from "react";
import {
  LazyList,
  ScrollerController,
  ScrollerFooter,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";

interface ModulesPage {
  modules: readonly ReactElement[];
  isLast?: boolean;
}

const drawModule = (module: ReactElement, index: number) => <div key={index}>{module}</div>;

/**
 * The list of modules that a store tab shows: what its `Scroller` needs, and how to load it anew where the reader has
 * scrolled to.
 */
export function useModules(loadPage: (load: ScrollerLoad) => Promise<ModulesPage>) {
  const timing = useMonitorPage();
  const [controller] = useState(() => new ScrollerController({ initialEmptyStatus: "loading" }));
  const { items, isEmpty, isLast, setListData } = useScrollerList<ReactElement>();

  const onLoad = async (load: ScrollerLoad) => {
    try {
      const { modules, isLast } = await loadPage(load);
      setListData(isLast ? 1 : 0, modules, load);
      timing?.report(true);
    } catch (error) {
      timing?.report(false);
      throw error;
    }
  };
  const frame = {
    controller,
    autoload: true,
    enablePullDown: true,
    enablePullUp: true,
    isEmpty,
    noMore: isLast,
    footer: ScrollerFooter.imageNoMore(),
    onLoad,
    children: (
      <LazyList items={items} itemSize={200}>
        {drawModule}
      </LazyList>
    ),
  };
  const refresh = () => void controller.requestRefresh({ needMove: false });
  return { frame, refresh };
}
