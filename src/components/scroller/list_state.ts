import { useState } from "react";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { ScrollerController, type ScrollerLoad } from "./controller.ts";

/** A page of a list, as the service answers it; `isLast` is 1 or true on the last one. */
export interface ListPage<Item> {
  items?: readonly Item[];
  isLast?: number | boolean;
}

interface ListState<Item, First> {
  items: readonly Item[];
  isLast: boolean;
  first?: First;
}

/**
 * The paged list of a page. `frame` is for its `Scroller`, `first` is all that page 1 brought:
 *
 *     const { frame, items, first } = useScrollerList(async ({ pageIndex }) => (await api.getFans(pageIndex)).data);
 *
 * `isTimed`: the list is the first content of its page, which is timed until then.
 */
export function useScrollerList<Item, First>(
  loadPage: (load: ScrollerLoad) => Promise<ListPage<Item> & First>,
  { isTimed = false } = {},
) {
  const [controller] = useState(() => new ScrollerController());
  const [{ items, isLast, first }, setState] = useState<ListState<Item, First>>({ items: [], isLast: false });
  const timing = useMonitorPage();

  const onLoad = async (load: ScrollerLoad) => {
    try {
      const page = await loadPage(load);
      if (load.signal.aborted) return;
      const { items = [], isLast } = page;
      setState((old) => ({
        items: load.pageIndex === 1 ? items : [...old.items, ...items],
        isLast: isLast === 1 || isLast === true || !items.length,
        first: load.pageIndex === 1 ? page : old.first,
      }));
      if (isTimed) timing?.report(true);
    } catch (error) {
      if (isTimed) timing?.report(false);
      throw error;
    }
  };
  /** For changes that the reader makes, such as taking a row away. */
  const setItems = (change: (items: readonly Item[]) => readonly Item[]) =>
    setState((old) => ({ ...old, items: change(old.items) }));

  return { frame: { controller, isEmpty: !items.length, noMore: isLast, onLoad }, items, setItems, first };
}
