import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { CurrentScrollHost } from "#components/scroller/scroll_host.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import type { TabController } from "#toolkit/tab_controller.ts";
import { TabPages } from "#toolkit/tab_pages.tsx";
import css from "./headered_pages.module.css";
import { shareTop } from "./share_top.ts";

interface HeaderedPagesProps {
  controller: TabController;
  header: ReactNode;
  bar: ReactNode;
  barHeight: Size;
  pages: readonly ReactNode[];
}

/**
 * Pages that scroll one by one, each under the same header and a bar that stays: every page is a scroller of its own
 * that holds both, so that nothing but the browser moves them.
 */
export function HeaderedPages(props: HeaderedPagesProps) {
  const { controller, header, bar, barHeight, pages } = props;
  const box = useRef<HTMLDivElement>(null);
  const [top] = useState(() => ({ header: document.createElement("div"), bar: document.createElement("div") }));
  useLayoutEffect(() => shareTop(box.current!, top, controller), [top, controller]);
  const style = { "--tabs": pages.length, "--bar": barHeight } as CSSProperties;
  return (
    <div ref={box} className={css.pages} style={style}>
      {createPortal(header, top.header)}
      {createPortal(bar, top.bar)}
      <TabPages controller={controller}>
        {pages.map((page, i) => (
          <HeaderedPage key={i} index={i}>
            {page}
          </HeaderedPage>
        ))}
      </TabPages>
    </div>
  );
}

function HeaderedPage({ index, children }: { index: number; children: ReactNode }) {
  const element = useRef<HTMLDivElement>(null);
  const pinned = useRef<HTMLDivElement>(null);
  const [host] = useState({
    element,
    get pinned() {
      return pinned.current!.offsetHeight;
    },
  });
  return (
    <div ref={element} className={css.page} style={{ "--index": index } as CSSProperties}>
      <div className={css.header} />
      <div ref={pinned} className={css.bar} />
      <div className={css.body}>
        <CurrentScrollHost value={host}>{children}</CurrentScrollHost>
      </div>
    </div>
  );
}
