import { useCallback, useState } from "react";
import type { ScrollerLoad } from "./lib/src/scroller_state.ts";

/**
 * The paged list of a page, for its `Scroller`:
 *
 *     const { items, isEmpty, isLast, setListData } = useScrollerList<Comment>();
 *     const onLoad = async (load: ScrollerLoad) => {
 *       const { isLast, list } = await api.comments(load.pageIndex);
 *       setListData(isLast, list, load);
 *     };
 */
export function useScrollerList<Item>() {
  const [{ items, isLast }, setState] = useState({ items: [] as readonly Item[], isLast: false });

  /** Stores a loaded page; `isLast` is the service's 1 or 0. Nothing happens when a newer load has overtaken it. */
  const setListData = useCallback((isLast: number | undefined, list: readonly Item[], load: ScrollerLoad) => {
    if (load.signal?.aborted) return;
    setState((old) => ({
      items: load.pageIndex === 1 ? list : [...old.items, ...list],
      isLast: isLast === 1 || !list.length,
    }));
  }, []);

  /** For changes that the reader makes, such as taking a row away. */
  const setItems = useCallback((change: (items: readonly Item[]) => readonly Item[]) => {
    setState((old) => ({ ...old, items: change(old.items) }));
  }, []);

  return { items, isLast, isEmpty: !items.length, setListData, setItems };
}
