import type { TabController } from "#toolkit/tab_controller.ts";

const between = (from: number, to: number, fraction: number) => from + (to - from) * fraction;

/** Brings labels and indicator to where the pages stand; gives the middle of the selected place. */
export function drawBar(strip: HTMLElement, controller: TabController, getWidth: (labelWidth: number) => number) {
  const { from, to, fraction } = controller.travel;
  const tabs = strip.querySelectorAll<HTMLElement>("[role=tab]");
  const labels = Array.from(tabs, (tab) => tab.firstElementChild as HTMLElement);
  const first = labels[from];
  const second = labels[to];
  if (!first || !second) return 0;
  labels.forEach((label, i) => {
    const share = (i === from ? 1 - fraction : 0) + (i === to ? fraction : 0);
    label.style.setProperty("--on", share.toFixed(3));
  });

  const centerOf = (label: HTMLElement) => label.offsetLeft + label.offsetWidth / 2;
  const center = between(centerOf(first), centerOf(second), fraction);
  const width = getWidth(between(first.offsetWidth, second.offsetWidth, fraction));
  const indicator = strip.querySelector<HTMLElement>("[role=tablist] > span");
  if (indicator) {
    indicator.style.width = `${width}px`;
    indicator.style.transform = `translateX(${center - width / 2}px)`;
  }
  return center;
}
