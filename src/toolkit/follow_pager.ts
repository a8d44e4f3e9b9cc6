import { followTouch } from "./follow_touch.ts";
import type { TabController } from "./tab_controller.ts";
import { withoutSnapping } from "./without_snapping.ts";

const REST = 50;
/** Without frames (page hidden, app paused) no movement ends by itself. */
const LONGEST_SLIDE = 1000;
/** Pages that no finger holds and that stand so long between two places have been left there. */
const STUCK = 500;

/** Joins a controller with the scrolling of its pages. */
export function followPager(pager: HTMLElement, controller: TabController) {
  const listeners = new AbortController();
  const { signal } = listeners;
  const pages = pager.children as HTMLCollectionOf<HTMLElement>;
  let isTouched = false;
  let isSliding = false;
  let rest: ReturnType<typeof setTimeout>;
  let latest: ReturnType<typeof setTimeout>;
  /** Where a slide was cut short, until the pages rest there: a busy browser adds to that jump what it has slid meanwhile. */
  let cutAt: number | undefined;
  /**
   * On a slide past other pages the one that is left (`home`) is moved to the last place before the goal, so that only
   * two pages pass.
   */
  let standIn: { home: number; place: number } | undefined;

  /** Where the pages may come to rest: at this one or beside it, else a fast finger would throw them further; or at any. */
  const snapNear = (index?: number) => {
    const alignOf = (i: number) => (index !== undefined && Math.abs(i - index) > 1 ? "none" : "");
    const isRight = [...pages].every((page, i) => page.style.scrollSnapAlign === alignOf(i));
    if (isRight) return;
    withoutSnapping(pager, () => {
      for (const [i, page] of [...pages].entries()) page.style.scrollSnapAlign = alignOf(i);
    });
  };

  const jumpTo = (index: number) => {
    pager.scrollLeft = index * pager.clientWidth;
  };

  const putBack = () => {
    snapNear();
    if (!standIn) return;
    const { home, place } = standIn;
    standIn = undefined;
    withoutSnapping(pager, () => {
      for (const page of pages) {
        page.style.removeProperty("translate");
        page.style.removeProperty("--shift");
        page.removeAttribute("data-passed");
      }
    });
    if (Math.round(controller.position) !== place) return;
    jumpTo(home);
    controller.position = home;
  };

  const settle = () => {
    clearTimeout(rest);
    clearTimeout(latest);
    isSliding = false;
    const place = Math.round(controller.position);
    const index = standIn?.place === place ? standIn.home : place;
    putBack();
    controller.settleAt(index);
  };

  /** The pages rest once they stand whole and no finger holds them. */
  const watchRest = () => {
    clearTimeout(rest);
    if (isTouched) return;
    const place = Math.round(controller.position);
    const isWhole = Math.abs(controller.position - place) * pager.clientWidth < 1;
    if (isWhole && (!isSliding || place === controller.index)) {
      rest = setTimeout(() => {
        cutAt = undefined;
        settle();
      }, REST);
    } else if (!isSliding) rest = setTimeout(() => jumpTo(place), STUCK);
  };
  const onTouch = () => {
    isTouched = true;
    isSliding = false;
    cutAt = undefined;
    clearTimeout(latest);
    snapNear(Math.round(controller.position));
  };
  const onLift = () => {
    isTouched = false;
    if (controller.isChanging || controller.position !== controller.settledIndex) watchRest();
  };

  pager.addEventListener(
    "scroll",
    () => {
      if (!pager.clientWidth) return;
      const position = pager.scrollLeft / pager.clientWidth;
      if (cutAt !== undefined && Math.round(position * 100) !== cutAt * 100) return jumpTo(cutAt);
      controller.moveTo(position);
      watchRest();
    },
    { passive: true, signal },
  );
  followTouch(pager, { onTouch, onLift }, signal);

  controller.slideTo = (index, isAnimated) => {
    putBack();
    clearTimeout(rest);
    clearTimeout(latest);
    cutAt = undefined;
    const home = Math.round(controller.position);
    const place = index - Math.sign(index - home);
    if (!isAnimated || controller.position === index) {
      jumpTo(index);
      controller.settleAt(index);
      return;
    }
    isSliding = true;
    if (place !== home && home !== index) {
      standIn = { home, place };
      pages[home]!.style.translate = `${(place - home) * 100}%`;
      pages[home]!.style.setProperty("--shift", `${place - home}`); // for what stands still inside the page
      pages[place]!.toggleAttribute("data-passed", true);
      jumpTo(place);
    }
    pager.scrollTo({ left: index * pager.clientWidth, behavior: "smooth" });
    latest = setTimeout(() => {
      cutAt = index;
      jumpTo(index);
      controller.position = index;
      settle();
    }, LONGEST_SLIDE);
  };

  let width = 0;
  const sizes = new ResizeObserver(() => {
    if (width !== pager.clientWidth) jumpTo(controller.index);
    width = pager.clientWidth;
  });
  sizes.observe(pager); // it also tells of the first size, before anything is painted
  return () => {
    putBack();
    listeners.abort();
    sizes.disconnect();
    clearTimeout(rest);
    clearTimeout(latest);
    controller.slideTo = undefined;
  };
}
