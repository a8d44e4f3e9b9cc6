import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { CurrentScrollHost } from "#components/scroller/scroll_host.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import type { TabController } from "#toolkit/tab_controller.ts";
import css from "./headered_pages.module.css";
import { shareTop } from "./share_top.ts";
import type { TabifyTabsProps } from "./tabs.tsx";

interface HeaderedPagesProps {
  controller: TabController;
  header: ReactNode;
  bar: ReactNode;
  barHeight: Size;
  pages: readonly ReactNode[];
  viewBuilder: NonNullable<TabifyTabsProps["viewBuilder"]>;
}

/**
 * Pages that scroll one by one, each under the same header and a sticky bar: every page is a scroller of its own that
 * holds both, so that nothing but the browser moves them.
 */
export function HeaderedPages(props: HeaderedPagesProps) {
  const { controller, header, bar, barHeight, pages, viewBuilder } = props;
  const box = useRef<HTMLDivElement>(null);
  const [top] = useState(() => ({ header: document.createElement("div"), bar: document.createElement("div") }));
  const [elements] = useState(() => new Map<number, HTMLElement>());
  useLayoutEffect(() => shareTop(box.current!, top, elements, controller), [top, elements, controller]);
  const style = { "--tabs": pages.length, "--bar": barHeight } as CSSProperties;
  return (
    <div ref={box} className={css.pages} style={style}>
      {createPortal(header, top.header)}
      {createPortal(bar, top.bar)}
      {viewBuilder({
        controller,
        children: pages.map((page, i) => (
          <HeaderedPage key={i} index={i} elements={elements}>
            {page}
          </HeaderedPage>
        )),
      })}
    </div>
  );
}

interface HeaderedPageProps {
  index: number;
  /** Those of all pages, by their index. */
  elements: Map<number, HTMLElement>;
  children: ReactNode;
}

function HeaderedPage({ index, elements, children }: HeaderedPageProps) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    elements.set(index, element.current!);
    return () => void elements.delete(index);
  }, [elements, index]);
  const pinned = useRef<HTMLDivElement>(null);
  const [host] = useState({
    element,
    get pinned() {
      return pinned.current!.offsetHeight;
    },
  });
  return (
    <div ref={element} className={css.page} data-scroller style={{ "--index": index } as CSSProperties}>
      <div className={css.header} />
      <div ref={pinned} className={css.bar} />
      <div className={css.body}>
        <CurrentScrollHost value={host}>{children}</CurrentScrollHost>
      </div>
    </div>
  );
}
