import { Fragment, type ReactElement } from "react";
import {
  LazyList,
  type ListPage,
  ScrollerFooter,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { MoreLeftToRightBookItemModule } from "#components/store_modules/more_left_to_right_book_item_module.tsx";

/** The editors' modules; only the endless rows below them come and go. */
const STAYING = 40;

const drawModule = (module: ReactElement, index: number) => <Fragment key={module.key ?? index}>{module}</Fragment>;

/** Modules one below the other. */
export const Modules = ({ items }: { items: readonly ReactElement[] }) => (
  <LazyList items={items} itemSize={170} staying={STAYING}>
    {drawModule}
  </LazyList>
);

/** Books of the endless lists show once. Sections may come again: each page of a store page can have the same. */
const idOf = ({ type, key }: ReactElement) => (type === MoreLeftToRightBookItemModule ? key : null);

/** Loads a page of modules. */
export type LoadModules = (load: ScrollerLoad) => Promise<ListPage<ReactElement>>;

/** The list of modules that a page of the store shows: what its `Scroller` needs, and what page 1 brought besides. */
export function useModules<Page extends ListPage<ReactElement>>(loadPage: (load: ScrollerLoad) => Promise<Page>) {
  const { frame, items, first, isStale } = useScrollerList(loadPage, { isTimed: true, idOf });
  return {
    frame: { ...frame, footer: ScrollerFooter.imageNoMore(), children: <Modules items={items} /> },
    first,
    isStale,
  };
}
