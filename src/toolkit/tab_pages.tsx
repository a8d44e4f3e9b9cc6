import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { followPager } from "./follow_pager.ts";
import type { TabController } from "./tab_controller.ts";
import css from "./tab_pages.module.css";

interface TabPagesProps {
  controller: TabController;
  /** A swipe past the first or the last of them turns the pages around them. */
  isLinked?: boolean;
  /** Of pages that others may come before. */
  keys?: readonly (string | undefined)[];
  children: readonly ReactNode[];
}

/** A pager: pages side by side that the reader swipes with the browser's own scrolling. */
export const TabPages = observer(function TabPages({ controller, isLinked, keys = [], children }: TabPagesProps) {
  const pager = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => followPager(pager.current!, controller), [controller]);
  // A change restyles all that a page holds, so it waits until the movement is over.
  const isInert = (i: number) => i !== controller.settledIndex;
  return (
    <div ref={pager} className={isLinked ? css.linked : css.pager}>
      {children.map((page, i) => (
        <section key={keys[i] ?? i} className={css.page} role="tabpanel" inert={isInert(i)}>
          {page}
        </section>
      ))}
    </div>
  );
});
