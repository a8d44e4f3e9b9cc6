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
  /** Rows have been taken out, and those after them have moved up in the service's pages. */
  hasGap: boolean;
}

interface ListOptions<Page> {
  /** The list is the first content of its page, whose timing ends with it. */
  isTimed?: boolean;
  /** Tells rows apart. A list whose rows readers delete needs it, so that none is passed over below. */
  idOf?: (item: ItemOf<Page>) => string | undefined;
}

/**
 * The paged list of a page, from what loads a page of it: an answer of the service, or what is made of one. `frame` is for
 * its `Scroller`, and `first` is all that page 1 brought:
 *
 *     const { frame, items, first } = useScrollerList(({ pageIndex }) => api.getFans(userId, pageIndex));
 */
export function useScrollerList<Page extends ListPage<unknown>>(
  loadPage: (load: ScrollerLoad) => Promise<Page | { data: Page }>,
  { isTimed = false, idOf }: ListOptions<Page> = {},
) {
  const [controller] = useState(() => new ScrollerController());
  const [state, setState] = useState<ListState<Page>>({ items: [], isLast: false, hasGap: false });
  const { items, isLast, first, hasGap } = state;
  const timing = useMonitorPage();

  const ask = async (load: ScrollerLoad) => {
    const answer = await loadPage(load);
    const page = "data" in answer ? answer.data : answer;
    return { page, items: (page.items ?? []) as readonly ItemOf<Page>[] };
  };
  /** The page before, where rows may have moved up to that the list has not shown yet. */
  const askForGap = async ({ pageIndex, signal }: ScrollerLoad) =>
    hasGap && idOf && pageIndex > 1 ? (await ask({ pageIndex: pageIndex - 1, signal })).items : [];

  const onLoad = async (load: ScrollerLoad): Promise<void> => {
    const reader = presentReader();
    try {
      const [{ page, items }, before] = await Promise.all([ask(load), askForGap(load)]);
      if (load.signal.aborted) return;
      if (reader !== presentReader()) return onLoad(load); // it was for the one before
      const isLast = page.isLast === 1 || page.isLast === true || !items.length;
      setState((old) => {
        if (load.pageIndex === 1) return { items, isLast, first: page, hasGap: false };
        const known = new Set(before.length ? [...old.items, ...items].map(idOf!) : []);
        const movedUp = before.filter((item) => !known.has(idOf!(item)));
        return { ...old, items: [...old.items, ...movedUp, ...items], isLast, hasGap: false };
      });
      if (isTimed) timing?.report(true);
    } catch (error) {
      if (isTimed && !load.signal.aborted) timing?.report(false);
      throw error;
    }
  };
  /** For changes that the reader makes, such as deleting a row. */
  const setItems = (change: (items: readonly ItemOf<Page>[]) => readonly ItemOf<Page>[]) =>
    setState((old) => {
      const items = change(old.items);
      return { ...old, items, hasGap: old.hasGap || items.length < old.items.length };
    });

  return { frame: { controller, isEmpty: !items.length, noMore: isLast, onLoad }, items, setItems, first };
}
