import { reaction } from "mobx";
import type { TabController } from "#toolkit/tab_controller.ts";

const centerOf = (label: HTMLElement) => label.offsetLeft + label.offsetWidth / 2;
const labelsOf = (strip: HTMLElement) =>
  Array.from(strip.querySelectorAll<HTMLElement>("[role=tab]"), (tab) => tab.firstElementChild as HTMLElement);
const between = (from: number, to: number, fraction: number) => from + (to - from) * fraction;

/** Brings labels and indicator to where the pages stand; gives the middle of the selected place. */
export function drawBar(strip: HTMLElement, controller: TabController, getWidth: (labelWidth: number) => number) {
  const { from, to, fraction } = controller.travel;
  const labels = labelsOf(strip);
  const first = labels[from];
  const second = labels[to];
  if (!first || !second) return 0;
  labels.forEach((label, i) => {
    const share = (i === from ? 1 - fraction : 0) + (i === to ? fraction : 0);
    label.style.setProperty("--on", share.toFixed(3));
  });

  const center = between(centerOf(first), centerOf(second), fraction);
  const width = getWidth(between(first.offsetWidth, second.offsetWidth, fraction));
  const indicator = strip.querySelector<HTMLElement>("[role=tablist] > span");
  if (indicator) {
    indicator.style.width = `${width}px`;
    indicator.style.transform = `translateX(${center - width / 2}px)`;
  }
  return center;
}

/** Keeps the bar with the pages, and what is selected in the middle of a strip that scrolls. */
export function followPages(strip: HTMLElement, controller: TabController, getWidth: (labelWidth: number) => number) {
  const draw = () => drawBar(strip, controller, getWidth);
  const scrollTo = (center: number, behavior: ScrollBehavior) =>
    strip.scrollTo({ left: center - strip.clientWidth / 2, behavior });
  scrollTo(draw(), "instant");
  const sizes = new ResizeObserver(draw);
  for (const label of labelsOf(strip)) sizes.observe(label);
  const unfollow = controller.follow(() => {
    const center = draw();
    const isDragged = !controller.isChanging && controller.position % 1;
    if (isDragged) scrollTo(center, "instant");
  });
  const stopWatching = reaction(
    () => controller.index,
    (index) => scrollTo(centerOf(labelsOf(strip)[index]!), "smooth"),
  );
  return () => {
    sizes.disconnect();
    unfollow();
    stopWatching();
  };
}
