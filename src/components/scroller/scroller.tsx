import { observer } from "mobx-react-lite";
import {
  type CSSProperties,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { isOnItsWay } from "#components/anchor/anchor.tsx";
import type { Size } from "#packages/kt_ui/units.ts";
import { CurrentScroller, ScrollerController, type ScrollerOptions } from "./controller.ts";
import { EmptySlot, type EmptyView } from "./empty.tsx";
import { followPull } from "./follow_pull.ts";
import { ScrollerFooter } from "./footer.tsx";
import { ScrollerHeader } from "./header.tsx";
import { CurrentScrollHost, isLaidOut, type ScrollHost, useScrollHost } from "./scroll_host.ts";
import css from "./scroller.module.css";
import { watchEnd } from "./watch_end.ts";
import { watchSight } from "./watch_sight.ts";

export type { ScrollerLoad } from "./controller.ts";
export { HOURS, useScroller } from "./controller.ts";
export { EmptyWidget, ScrollerEmpty } from "./empty.tsx";
export { LazyList } from "./lazy_list.tsx";
export type { IdOf, ListPage } from "./list_page.ts";
export { type ListLoad, useScrollerList } from "./list_state.ts";
export { useRecord } from "./record.ts";
export { ScrollerFooter, ScrollerHeader };

export interface ScrollerProps extends ScrollerOptions {
  /** Absent: one of its own. */
  controller?: ScrollerController;
  /** `enablePullDown` and `enablePullUp`, like `autoload`, are on for a page that has an `onLoad`. */
  enablePullDown?: boolean;
  enablePullUp?: boolean;
  /** A pull is for the whole page: what stands above the list moves with it. */
  isWholePulled?: boolean;
  /** A `ScrollerHeader` with a colour or an end of its own. */
  header?: ReactNode;
  /** Shown in place of the list while that is empty. */
  empty?: EmptyView;
  /** The end of the list, or a `ScrollerFooter`. */
  footer?: ReactNode;
  /** Room above the content, such as for a bar that lies over the list. */
  top?: Size;
  /** Scrolls away above the list, and stays while that is empty. */
  lead?: ReactNode;
  /** The list, and nothing else. */
  children?: ReactElement | false;
}

/** How far it is back to the first row, below 0 when the reader is past it. */
function wayToStart(host: ScrollHost, body: HTMLElement | null, lead: HTMLElement | null) {
  if (!body || !lead || !isLaidOut(body)) return 0;
  const scroller = host.element.current!;
  const top = scroller.getBoundingClientRect().top + host.pinned + Number.parseFloat(getComputedStyle(body).paddingTop);
  return Math.min(0, lead.getBoundingClientRect().bottom - top);
}

/** The frame of every list page: infinite scroll, pull to refresh, and what shows while there are no rows. */
export const Scroller = observer(function Scroller(props: ScrollerProps) {
  const isLoading = !!props.onLoad;
  const { autoload = isLoading, enablePullDown = isLoading, enablePullUp = isLoading, isWholePulled, footer } = props;
  const [controller] = useState(() => props.controller ?? new ScrollerController());
  const outer = useScrollHost();
  const own = useRef<HTMLDivElement>(null);
  const [host] = useState(() => outer ?? { element: own, pinned: 0 });
  const body = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const lead = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLDivElement>(null);
  const isEmpty = props.isEmpty || controller.isOutdated;
  const hasFooter = enablePullUp && !isEmpty;

  useLayoutEffect(() => controller.update({ ...props, autoload }));
  useLayoutEffect(() => {
    const way = () => wayToStart(host, body.current, lead.current);
    controller.isPastStart = () => way() < 0 && !isOnItsWay(host.element.current!);
    // In the next frame, when the page is laid out anyway.
    controller.goToStart = () =>
      void requestAnimationFrame(() => {
        if (body.current) host.element.current!.scrollTop += way();
      });
    controller.keepRoom = () => {
      const { bottom } = host.element.current!.getBoundingClientRect();
      const { top } = content.current!.getBoundingClientRect();
      content.current!.style.minHeight = `${bottom - top + way()}px`;
    };
  }, [controller, host]);
  useLayoutEffect(() => {
    if (!controller.isOutdated) content.current!.style.minHeight = "";
  }, [controller.isOutdated]);
  useLayoutEffect(() => watchSight(body.current!, controller), [controller]);
  // The request goes out before the empty list is painted.
  useLayoutEffect(() => controller.start(), [controller]);
  useEffect(
    () => (enablePullDown ? followPull(host, body.current!, controller, isWholePulled) : undefined),
    [enablePullDown, host, controller, isWholePulled],
  );
  useEffect(() => (hasFooter ? watchEnd(host, end.current!, controller) : undefined), [hasFooter, host, controller]);

  const isWholeFooter = isValidElement(footer) && footer.type === ScrollerFooter;
  const view = (
    <div
      ref={body}
      className={css.body}
      style={{ "--top": props.top ?? "0px" } as CSSProperties}
      data-whole={isWholePulled}
    >
      {enablePullDown && (props.header ?? <ScrollerHeader />)}
      <div ref={content}>
        <div ref={lead}>{props.lead}</div>
        {isEmpty ? <EmptySlot view={props.empty} /> : props.children}
      </div>
      {hasFooter && (
        <div ref={end} className={css.footer}>
          {isWholeFooter ? footer : <ScrollerFooter noMoreChild={footer} />}
        </div>
      )}
    </div>
  );
  return (
    <CurrentScroller value={controller}>
      {outer ? (
        view
      ) : (
        <CurrentScrollHost value={host}>
          <div ref={own} className={css.scroller} data-scroller>
            {view}
          </div>
        </CurrentScrollHost>
      )}
    </CurrentScroller>
  );
});
