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

const drawModule = (module: ReactElement, index: number) => <Fragment key={module.key ?? index}>{module}</Fragment>;

/** Modules one below the other. */
export const Modules = ({ items }: { items: readonly ReactElement[] }) => (
  <LazyList items={items} itemSize={170} staying={STAYING}>
    {drawModule}
  </LazyList>
);

/** Loads a page of modules. */
export type LoadModules = (load: ScrollerLoad) => Promise<ListPage<ReactElement>>;

/** The list of modules that a page of the store shows: what its `Scroller` needs, and what page 1 brought besides. */
export function useModules<Page extends ListPage<ReactElement>>(loadPage: (load: ScrollerLoad) => Promise<Page>) {
  const { frame, items, first, isStale } = useScrollerList(loadPage, { isTimed: true, idOf: (module) => module.key });
  return {
    frame: { ...frame, footer: ScrollerFooter.imageNoMore(), children: <Modules items={items} /> },
    first,
    isStale,
  };
}
