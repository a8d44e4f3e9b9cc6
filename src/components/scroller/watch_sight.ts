import type { ScrollerController } from "./controller.ts";

/** Lets a list wait until the reader sees it; nothing is measured before it does. */
export function watchSight(list: Element, controller: ScrollerController) {
  let sight: IntersectionObserver | undefined;
  controller.whenSeen = (then) => {
    sight?.disconnect();
    sight = new IntersectionObserver((entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      sight?.disconnect();
      then();
    });
    sight.observe(list);
  };
  return () => {
    sight?.disconnect();
    controller.whenSeen = undefined;
  };
}
