import { useState } from "react";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { presentReader } from "#core/user/reader.ts";
import { ScrollerController, type ScrollerLoad } from "./controller.ts";

/** A page of a list, as the service answers it; `isLast` is 1 or true on the last one. */
export interface ListPage<Item> {
  items?: readonly Item[];
  isLast?: number | boolean;
}

type ItemOf<Page> = Page extends ListPage<infer Item> ? Item : never;

interface ListState<Page> {
  items: readonly ItemOf<Page>[];
  isLast: boolean;
  first?: Page;
}

/**
 * The paged list of a page, from what loads a page of it: an answer of the service, or what is made of one. `frame` is for
 * its `Scroller`, and `first` is all that page 1 brought:
 *
 *     const { frame, items, first } = useScrollerList(({ pageIndex }) => api.getFans(userId, pageIndex));
 *
 * `isTimed`: the list is the first content of its page, whose timing ends with it.
 */
export function useScrollerList<Page extends ListPage<unknown>>(
  loadPage: (load: ScrollerLoad) => Promise<Page | { data: Page }>,
  { isTimed = false } = {},
) {
  const [controller] = useState(() => new ScrollerController());
  const [{ items, isLast, first }, setState] = useState<ListState<Page>>({ items: [], isLast: false });
  const timing = useMonitorPage();

  const onLoad = async (load: ScrollerLoad): Promise<void> => {
    const reader = presentReader();
    try {
      const answer = await loadPage(load);
      if (load.signal.aborted) return;
      if (reader !== presentReader()) return onLoad(load); // it was for the one before
      const page = "data" in answer ? answer.data : answer;
      const items = (page.items ?? []) as readonly ItemOf<Page>[];
      const isLast = page.isLast === 1 || page.isLast === true || !items.length;
      setState((old) =>
        load.pageIndex === 1
          ? { items, isLast, first: page }
          : { items: [...old.items, ...items], isLast, first: old.first },
      );
      if (isTimed) timing?.report(true);
    } catch (error) {
      if (isTimed && !load.signal.aborted) timing?.report(false);
      throw error;
    }
  };
  /** For changes that the reader makes, such as taking a row away. */
  const setItems = (change: (items: readonly ItemOf<Page>[]) => readonly ItemOf<Page>[]) =>
    setState((old) => ({ ...old, items: change(old.items) }));

  return { frame: { controller, isEmpty: !items.length, noMore: isLast, onLoad }, items, setItems, first };
}
