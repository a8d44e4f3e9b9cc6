import { makeObservable, observable, runInAction } from "mobx";
import { createRef, useEffect, useState } from "react";

/** How much of a header has appeared while the reader scrolls. */
class Fade {
  /**
   * On it stand `--fade`, from 0 to 1, and `data-fade`: "begun", and "over" from the middle on. Nothing is rendered for a
   * step.
   */
  readonly page = createRef<HTMLDivElement>();
  /** Stands at the top of what scrolls. */
  readonly start = createRef<HTMLDivElement>();
  /** More than half of it is there. */
  isOver = false;

  constructor() {
    makeObservable(this, { isOver: observable });
  }

  /** `from` and `to`: how far the reader has scrolled when the header begins to appear, and when it is all there. */
  follow(from: number, to: number) {
    const page = this.page.current!;
    let shown = 0;
    const show = () => {
      let scrolled = 0;
      for (let view = this.start.current?.parentElement; view && view !== page; view = view.parentElement)
        scrolled += view.scrollTop;
      const share = Math.min(1, Math.max(0, (scrolled - from) / (to - from)));
      if (share === shown) return; // unchanged, and setting it would restyle the page at each step
      shown = share;
      page.style.setProperty("--fade", String(share));
      page.dataset.fade = share >= 0.5 ? "over" : "begun";
      if (!share) delete page.dataset.fade;
      if (this.isOver !== share >= 0.5)
        runInAction(() => {
          this.isOver = !this.isOver;
        });
    };
    show();
    page.addEventListener("scroll", show, { capture: true, passive: true });
    return () => page.removeEventListener("scroll", show, { capture: true });
  }
}

export type { Fade };

/**
 * Lets a page's header appear as the reader scrolls from so many pixels to so many. `page` is for an element around the
 * whole page, `start` for one at the top of what scrolls: in the lead of a list, in the header of tabs.
 */
export function useFade(from: number, to: number) {
  const [fade] = useState(() => new Fade());
  useEffect(() => fade.follow(from, to), [fade, from, to]);
  return fade;
}
