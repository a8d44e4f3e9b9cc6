/*
 * Puts a list into its frame: header, content and footer in one body, with a `ScrollerState` that
 * decides what is loaded. Props reach that state after every render, while pull and end-of-list
 * listeners call back into it from the DOM. The slots find the state through `CurrentFrame`.
 * Inside an outer scroll host the body scrolls with that host; otherwise the frame makes a
 * scrolling element and offers it as the host to what lies within.
 */
import {
  type CSSProperties,
  isValidElement,
  type ReactNode,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { LazyList } from "../../lazy_list.tsx";
import { ScrollerMultiChild } from "./child.tsx";
import { CoreScrollerEmpty, EmptyIndicatorBuilder } from "./empty.tsx";
import { followPull } from "./follow_pull.ts";
import { CoreScrollerFooter, LoadIndicatorBuilder } from "./footer.tsx";
import { CurrentFrame } from "./frame.ts";
import { ScrollerHeader } from "./header.tsx";
import { CurrentScrollHost, useScrollHost } from "./scroll_host.ts";
import css from "./scroller.module.css";
import { ScrollerState, type ScrollerView } from "./scroller_state.ts";
import { watchEnd } from "./watch_end.ts";

export interface ScrollerProps extends ScrollerView {
  enablePullDown?: boolean;
  enablePullUp?: boolean;
  header?: ReactNode;
  /** In place of the empty list, or of the last part of a `ScrollerMultiChild`. */
  empty?: ReactNode;
  footer?: ReactNode;
  /** Room above the content in pixels, such as for a bar that lies over the list. */
  top?: number;
  /** Receives the element that scrolls. */
  scrollRef?: RefObject<HTMLElement | null>;
  children: ReactNode;
}

const isOneOf = (view: ReactNode, ...types: unknown[]) => isValidElement(view) && types.includes(view.type);

/** The list frame without a look of its own: loads pages and fills its slots from the nearest configuration. */
export function CoreScroller(props: ScrollerProps) {
  const { enablePullDown, enablePullUp, isEmpty, top = 0, scrollRef, children } = props;
  // Made once from the first props; later ones get in through `frame.update`. A controller that is
  // exchanged later is therefore not taken up.
  const [frame] = useState(() => new ScrollerState(props));
  const outer = useScrollHost();
  const own = useRef<HTMLDivElement>(null);
  // Kept in state so that its identity stays the same: the effects below depend on it and would
  // otherwise attach their listeners anew at every render.
  const [host] = useState(() => outer ?? { element: own, pinned: 0 });
  const body = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const footer = useRef<HTMLDivElement>(null);
  // An empty list has no footer, so nothing watches for its end and the empty slot alone offers
  // the retry.
  const hasFooter = !!enablePullUp && !isEmpty;

  // Has no dependencies and stands before the effect that starts the frame: effects run in order,
  // so `start` and every later load see the props of the latest render.
  useLayoutEffect(() => frame.update(props));
  // The request goes out before the empty list is painted.
  useLayoutEffect(() => {
    // Needs no catch, as the state turns a failed load into a status. Stopping aborts the signal,
    // so an answer that comes after unmounting changes no status.
    void frame.start();
    return () => frame.stop();
  }, [frame]);
  useEffect(() => {
    if (scrollRef) scrollRef.current = host.element.current;
  }, [host, scrollRef]);
  // The refs are filled before effects run. Each effect returns the clean-up of its helper, which
  // removes the listeners when the slot is switched off or the frame goes.
  useEffect(() => (enablePullDown ? followPull(host, body.current!, frame) : undefined), [enablePullDown, host, frame]);
  useEffect(
    () => (hasFooter ? watchEnd(host, content.current!, footer.current!, frame) : undefined),
    [hasFooter, host, frame],
  );

  let shown = children;
  if (isEmpty) {
    // Only the type of the element itself counts. A component that merely renders one of these is
    // taken for plain content, and so shows only once the list is known to be empty.
    const isSlot = isOneOf(props.empty, EmptyIndicatorBuilder, CoreScrollerEmpty, ScrollerMultiChild, LazyList);
    const empty = isSlot ? props.empty : <CoreScrollerEmpty completedChild={props.empty} />;
    // Parts are recognised only as the single direct child. They are wrapped anew with the empty
    // view, so the parts before the last stay in place; any other child gives way to it.
    const hasParts = isValidElement<{ children: ReactNode }>(children) && children.type === ScrollerMultiChild;
    shown = hasParts ? <ScrollerMultiChild empty={empty}>{children.props.children}</ScrollerMultiChild> : empty;
  }
  // As with the empty slot: a complete footer is used as it is, anything else becomes what shows
  // at "noMore".
  const isFooter = isOneOf(props.footer, CoreScrollerFooter, LoadIndicatorBuilder);

  const view = (
    <div ref={body} className={css.body} style={{ "--top": `${top}px` } as CSSProperties}>
      {enablePullDown && (props.header ?? <ScrollerHeader />)}
      <div ref={content}>{shown}</div>
      {hasFooter && (
        <div ref={footer} className={css.footer}>
          {isFooter ? props.footer : <CoreScrollerFooter noMoreChild={props.footer} />}
        </div>
      )}
    </div>
  );
  return (
    <CurrentFrame value={frame}>
      {outer ? (
        view
      ) : (
        <CurrentScrollHost value={host}>
          <div ref={own} className={css.scroller}>
            {view}
          </div>
        </CurrentScrollHost>
      )}
    </CurrentFrame>
  );
}
