import { useLayoutEffect, useRef, useState } from "react";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { askedNow } from "#core/store/asked.ts";
import { hasLeft, useReader } from "#core/user/reader.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { ScrollerController, type ScrollerLoad } from "./controller.ts";
import { type IdOf, type ItemOf, isEnd, type ListPage, loadPages, newRows, rowsOf } from "./list_page.ts";

interface ListState<Page> {
  items: readonly ItemOf<Page>[];
  isLast: boolean;
  first?: Page;
  newest?: Page;
  /** Rows have been taken out, and those after them have moved up in the service's pages. */
  hasGap: boolean;
  /** The last page has brought no new rows. */
  isStuck: boolean;
  /** For whom it was loaded. */
  reader: number;
}

/** One request of a list to its page. */
export type ListLoad<Order = undefined> = ScrollerLoad & { readonly order: Order };

interface ListOptions<Page, Order> {
  /**
   * Tells rows apart: one that the service sends again, as when the list has grown meanwhile, shows once, but for rows
   * without an id. "none": nothing does, and two alike may both be right.
   */
  idOf: IdOf<ItemOf<Page>> | "none";
  /** The order or filter that the list begins with: each load is given the present one, and `show` chooses another. */
  order?: Order;
  /** All of it is the reader's own, such as what they have bought: for another reader it begins anew, without any rows. */
  isOwn?: boolean;
  /** The list is the first content of its page, whose timing ends with it. */
  isTimed?: boolean;
  /** Told of a page before its rows show; not of one that a newer load has overtaken or that is for another reader. */
  onPage?: (page: Page, pageIndex: number) => void;
}

const emptyFor = <Page>(reader: number): ListState<Page> => ({
  items: [],
  isLast: false,
  hasGap: false,
  isStuck: false,
  reader,
});

/**
 * The list of a page, with its pagination. `loadPage` loads one page of it: it gives an answer of the service, or what
 * is made of one. `frame` is for the list's `Scroller`, and `first` is all that page 1 brought (`newest`: the page that
 * came last):
 *
 *     const { frame, items, order, show } = useScrollerList(({ pageIndex, order }) => api.getFans(pageIndex, order), {
 *       idOf: (fan) => fan.userId,
 *       order: NEWEST,
 *     });
 *
 * After a log-in or log-out it loads anew by itself what it shows, and stays where the reader was.
 */
export function useScrollerList<Page extends ListPage<unknown>, Order = undefined>(
  loadPage: (load: ListLoad<Order>) => Promise<Page | { data: Page }>,
  { idOf: identity, order: start, isOwn = false, isTimed = false, onPage }: ListOptions<Page, Order>,
) {
  const idOf = identity === "none" ? undefined : identity;
  const [controller] = useState(() => new ScrollerController());
  const reader = useReader();
  const [state, setState] = useState<ListState<Page>>(() => emptyFor(reader));
  /** What shows was loaded for another reader. */
  const isStale = state.reader !== reader;
  const { items, isLast, first, newest, hasGap } = isOwn && isStale ? emptyFor<Page>(reader) : state;
  /** Tells which rows the reader has deleted, in turn: a page that was asked for before still brings them. */
  const removed = useRef<((item: ItemOf<Page>) => boolean)[]>([]);
  const timing = useMonitorPage();
  const [order, drawOrder] = useState(start as Order);
  /** The order that was chosen last, drawn or not. */
  const wanted = useRef(order);

  const ask = async (load: ScrollerLoad) => {
    const answer = await loadPage({ ...load, order: wanted.current });
    return "data" in answer ? answer.data : answer;
  };
  /**
   * Loads the page before once more: since rows were deleted those behind them have moved up, maybe into a page that
   * the list has already.
   */
  const askForGap = async ({ pageIndex, signal }: ScrollerLoad) =>
    hasGap && idOf && pageIndex > 1 ? rowsOf(await ask({ pageIndex: pageIndex - 1, signal })) : [];

  const onLoad = async (load: ScrollerLoad): Promise<void> => {
    /** A newer load has taken this one's place, maybe for another reader. */
    const isOver = () => load.signal.aborted || hasLeft(reader);
    const known = removed.current.length;
    const tell = askedNow((page: Page) => onPage?.(page, load.pageIndex));
    try {
      const [page, movedUp] = await Promise.all([loadPages(ask, load), askForGap(load)]);
      if (isOver()) return;
      tell(page);
      const missed = removed.current.slice(known);
      const stillThere = (items: readonly ItemOf<Page>[]) =>
        missed.length ? items.filter((item) => !missed.some((isGone) => isGone(item))) : items;
      setState((old) => {
        const isLast = isEnd(page);
        if (load.pageIndex === 1) {
          const keepsRows = page.keepsRows && old.reader === reader;
          const rows = keepsRows ? old.items : newRows([], rowsOf(page), idOf);
          const items = keepsRows ? rows : stillThere(rows);
          return { ...emptyFor(reader), items, isLast, first: page, newest: page, hasGap: items.length < rows.length };
        }
        const rows = newRows(old.items, [...movedUp, ...rowsOf(page)], idOf);
        // Once the list may have grown by a whole page; a service that has no others would be asked without end.
        const isStuck = !rows.length;
        return {
          ...old,
          items: [...old.items, ...stillThere(rows)],
          newest: page,
          isLast: isLast || (isStuck && old.isStuck),
          hasGap: old.hasGap && missed.length > 0,
          isStuck,
        };
      });
      if (isTimed) timing?.report(true);
    } catch (error) {
      if (!isOver()) {
        setState((old) => (old.reader === reader ? old : emptyFor(reader))); // nothing of the last reader stays
        if (isTimed) timing?.report(false);
      }
      throw error;
    }
  };

  const hadFrame = controller.isInPage;
  useLayoutEffect(() => {
    if (!isStale) return;
    if (hadFrame) return controller.meetReader();
    if (controller.isInPage) return; // the frame has just come, and loads
    const end = new AbortController();
    onLoad({ pageIndex: 1, signal: end.signal }).catch((error) => {
      if (!end.signal.aborted) ZqLogger.error(`A page could not be loaded for another reader: ${error}`);
    });
    return () => end.abort();
  }, [reader]);

  /** For what an answer says of the order or filter: the list goes on by it. */
  const setOrder = (change: (order: Order) => Order) => {
    wanted.current = change(wanted.current);
    drawOrder(wanted.current);
  };
  /** Begins anew, in another order or by another filter. Leave a failure uncaught: the service may say why. */
  const show = async (next = wanted.current) => {
    setOrder(() => next);
    await controller.refresh();
  };

  /** For changes that the reader makes. */
  const setItems = (change: (items: readonly ItemOf<Page>[]) => readonly ItemOf<Page>[]) =>
    setState((old) => {
      const items = change(old.items);
      return { ...old, items, hasGap: old.hasGap || items.length < old.items.length };
    });
  /** For what the reader has deleted. */
  const removeItems = (isGone: (item: ItemOf<Page>) => boolean) => {
    removed.current.push(isGone);
    setItems((items) => items.filter((item) => !isGone(item)));
  };

  return {
    frame: { controller, isEmpty: !items.length, noMore: isLast, onLoad },
    items,
    order,
    setOrder,
    show,
    setItems,
    removeItems,
    first,
    newest,
    isStale,
  };
}
