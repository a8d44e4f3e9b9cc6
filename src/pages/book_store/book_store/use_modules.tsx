import { Fragment, type ReactElement } from "react";
import {
  LazyList,
  type ListPage,
  ScrollerFooter,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";

/** The editors' modules; only the endless rows below them come and go. */
const STAYING = 40;

const drawModule = (module: ReactElement, index: number) => <Fragment key={index}>{module}</Fragment>;

/**
 * The list of modules that a store tab shows: what its `Scroller` needs, what page 1 brought besides, and how to load it
 * anew where the reader has scrolled to.
 */
export function useModules<Page extends ListPage<ReactElement>>(loadPage: (load: ScrollerLoad) => Promise<Page>) {
  const { frame, items, first } = useScrollerList(loadPage, { isTimed: true });
  const list = (
    <LazyList items={items} itemSize={170} staying={STAYING}>
      {drawModule}
    </LazyList>
  );
  const refresh = () => void frame.controller.requestRefresh({ needMove: false });
  return { frame: { ...frame, footer: ScrollerFooter.imageNoMore(), children: list }, first, refresh };
}
