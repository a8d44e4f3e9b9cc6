import { Fragment, type ReactElement, useRef } from "react";
import {
  LazyList,
  type ListPage,
  ScrollerFooter,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";

/** The editors' modules; only the endless rows below them come and go. */
const STAYING = 40;

const drawModule = (module: ReactElement, index: number) => <Fragment key={module.key ?? index}>{module}</Fragment>;

/** Modules one below the other. */
export const Modules = ({ items }: { items: readonly ReactElement[] }) => (
  <LazyList items={items} itemSize={170} staying={STAYING}>
    {drawModule}
  </LazyList>
);

/** Loads a page of modules. */
export type LoadModules = (load: ScrollerLoad) => Promise<ListPage<ReactElement>>;

/** Readers who have scrolled past so many pages are taken back to the end of them. */
const MOST_AGAIN = 10;

/** Loads a list's pages so that it can be loaded anew as long as it is: its page 1 then brings all that were shown. */
function useSameLength<Page extends ListPage<ReactElement>>(loadPage: (load: ScrollerLoad) => Promise<Page>) {
  /** How many pages are shown, how many of them came as page 1, and how many the next page 1 brings. */
  const pages = useRef({ shown: 1, first: 1, next: 1 });

  async function load({ pageIndex, signal }: ScrollerLoad): Promise<Page> {
    const { first, next } = pages.current;
    if (pageIndex > 1) {
      const page = await loadPage({ pageIndex: pageIndex + first - 1, signal });
      if (!signal.aborted) pages.current.shown = pageIndex + first - 1;
      return page;
    }
    pages.current.next = 1;
    const loaded = await Promise.all(Array.from({ length: next }, (_, i) => loadPage({ pageIndex: i + 1, signal })));
    if (!signal.aborted) pages.current = { ...pages.current, shown: next, first: next };
    const end = loaded.findIndex(({ isLast }) => isLast) + 1 || next;
    const items = loaded.slice(0, end).flatMap(({ items = [] }) => items);
    return { ...loaded[0]!, items, isLast: loaded[end - 1]!.isLast };
  }
  const keepLength = () => {
    pages.current.next = Math.min(pages.current.shown, MOST_AGAIN);
  };
  return { load, keepLength };
}

/**
 * The list of modules that a page of the store shows: what its `Scroller` needs, what page 1 brought besides, and how to load it
 * anew where the reader has scrolled to.
 */
export function useModules<Page extends ListPage<ReactElement>>(loadPage: (load: ScrollerLoad) => Promise<Page>) {
  const { load, keepLength } = useSameLength(loadPage);
  const { frame, items, first } = useScrollerList(load, { isTimed: true });
  const refresh = () => {
    keepLength();
    void frame.controller.requestRefresh({ needMove: false });
  };
  return {
    frame: { ...frame, footer: ScrollerFooter.imageNoMore(), children: <Modules items={items} /> },
    first,
    refresh,
  };
}
