import type { ReactElement } from "react";
import { Page } from "#components/page/page.tsx";
import {
  type IdOf,
  LazyList,
  type ListPage,
  Scroller,
  ScrollerEmpty,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import css from "./record_page.module.css";

interface RecordPageProps<Item> {
  title: string;
  /** Which records there are. */
  span: string;
  /** Said when there are none. */
  empty: string;
  load: (pageIndex: number) => Promise<{ data: ListPage<Item> }>;
  /** Tells records apart: "none" where nothing does. */
  idOf: IdOf<Item> | "none";
  /** One record. */
  children: (item: Item, index: number) => ReactElement;
}

/** A page of a reader's own records, the newest first. */
export function RecordPage<Item>({ title, span, empty, load, idOf, children }: RecordPageProps<Item>) {
  const { frame, items } = useScrollerList(({ pageIndex }) => load(pageIndex), {
    idOf: idOf as IdOf<unknown> | "none",
    isOwn: true,
    isTimed: true,
  });
  return (
    <Page title={title}>
      <div className={css.page}>
        <p className={css.span}>{span}</p>
        <Scroller {...frame} empty={ScrollerEmpty.normal(empty)}>
          <LazyList items={items as readonly Item[]} itemSize={72}>
            {children}
          </LazyList>
        </Scroller>
      </div>
    </Page>
  );
}
