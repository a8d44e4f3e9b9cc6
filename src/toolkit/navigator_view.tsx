import { observer } from "mobx-react-lite";
import { type FocusEvent, type MouseEvent, useEffect, useLayoutEffect, useRef } from "react";
import { Fence } from "./fence.tsx";
import { followDrag } from "./follow_drag.ts";
import kept from "./kept.module.css";
import css from "./navigator.module.css";
import type { Navigator } from "./navigator.ts";
import { OverlayView } from "./overlay.tsx";
import { CurrentPage } from "./page_context.ts";
import { isPage } from "./route.ts";

/** Without frames (container hidden, app paused) no movement ends by itself. */
const LONGEST_MOVEMENT = 1000;

/** In milliseconds. */
const DOUBLE_TAP = 280;
/** So long nobody has seen what a pop-up holds, as it slides in, in milliseconds. */
const UNSEEN = 400;
/** How far from each other its taps are, in pixels. */
const FINGERTIP = 24;

interface NavigatorViewProps {
  navigator: Navigator;
  isFront?: boolean;
  /** Whether a swipe from the left edge goes back, as on iOS. */
  hasSwipeBack?: boolean;
}

/** Draws a navigator's pages: moves them in and out, keeps covered ones mounted and out of sight. */
export const NavigatorView = observer(function NavigatorView(props: NavigatorViewProps) {
  const { navigator, isFront = true, hasSwipeBack = false } = props;
  const { drawn, routes, shownFrom, top } = navigator;
  const box = useRef<HTMLDivElement>(null);
  const lastTap = useRef({ x: 0, y: 0 });

  /** The focus trap: the focus belongs to the dialog or sheet on top. */
  const takeFocus = () => {
    const shown = box.current?.children[drawn.indexOf(top!)];
    if (!top || isPage(top) || shown?.contains(document.activeElement)) return;
    shown?.querySelector<HTMLElement>("[role=dialog]")?.focus({ preventScroll: true });
  };
  /** Nor does it leave with a keyboard's Tab key. */
  const holdFocus = ({ currentTarget, target }: FocusEvent) => currentTarget.contains(target) && takeFocus();

  /**
   * The second of two quick taps is meant for what the first one has already replaced: nobody finds their way on a new
   * page so soon. What comes back is known, so that only a tap on the same spot is such a second one; so it is with
   * pop-ups, where it could pay for what nobody has seen.
   */
  const dropSecondTap = (event: MouseEvent) => {
    if (!event.detail || !top) return; // a click without a detail comes from a key
    const { clientX: x, clientY: y, timeStamp } = event;
    const isPopup = top.look === "dialog" || top.look === "sheet";
    const isSameSpot = Math.hypot(x - lastTap.current.x, y - lastTap.current.y) < FINGERTIP;
    const isNew = isPopup ? isSameSpot && timeStamp - top.openedAt < UNSEEN : timeStamp - top.openedAt < DOUBLE_TAP;
    if (isNew || (isSameSpot && timeStamp - navigator.leftAt < DOUBLE_TAP)) event.stopPropagation();
    lastTap.current = { x, y };
  };

  useLayoutEffect(() => {
    const elements = box.current!.children as HTMLCollectionOf<HTMLElement>;
    const page = drawn.findLastIndex((route) => isPage(route) && routes.includes(route));
    void box.current!.offsetWidth; // a transition starts from what the browser has computed before
    drawn.forEach((route, i) => {
      elements[i]!.dataset.at = i < page ? "under" : routes.includes(route) ? "in" : "out";
    });
    const timer = setTimeout(() => navigator.settle(), LONGEST_MOVEMENT);
    const movements = box
      .current!.getAnimations({ subtree: true })
      .filter((movement) => movement instanceof CSSTransition); // animations that are no transitions may have no end
    void Promise.allSettled(movements.map((movement) => movement.finished)).then(() => {
      if (navigator.drawn !== drawn || navigator.routes !== routes) return; // a newer page moves already
      clearTimeout(timer);
      navigator.settle();
      takeFocus(); // last, as the first frame would wait for the focus
    });
    return () => clearTimeout(timer);
  }, [navigator, drawn, routes]);

  useLayoutEffect(() => {
    if (!isFront || !(top?.focused instanceof HTMLElement)) return;
    // The browser would frame a button that a finger has tapped once the reader has typed meanwhile.
    top.focused.focus({ preventScroll: true, focusVisible: top.focusVisible });
  }, [isFront, top]);

  useEffect(() => (hasSwipeBack ? followDrag(box.current!, navigator) : undefined), [navigator, hasSwipeBack]);

  return (
    <>
      {/* biome-ignore lint/a11y: it only hears of the focus */}
      <div ref={box} className={kept.kept} onFocus={holdFocus} onClickCapture={dropSecondTap}>
        {drawn.map((route, i) => (
          <div
            key={route.id}
            className={`${kept.kept} ${kept.page} ${css.route} ${css[route.look]}`}
            data-at={i ? "out" : "in"}
            hidden={i < shownFrom}
            aria-hidden={route !== top || undefined}
            inert={!isPage(route) && !routes.includes(route)}
          >
            <CurrentPage value={route.context}>
              <Fence route={route}>{route.content}</Fence>
            </CurrentPage>
          </div>
        ))}
      </div>
      <OverlayView overlay={navigator.overlay} />
    </>
  );
});
