/*
 * Switches between two tabs again and again, and takes the median time to the first frame with
 * another tab selected. The module does so with the main tabs and then with the store's own, while
 * the baseline's one pair of empty tabs stands for both rows.
 */
import { measure, median } from "../measure.ts";
import { tapAndWatch } from "../opening.ts";
import type { Phone } from "../phone.ts";

const SELECTED = "[role=tab][aria-selected=true]";

/**
 * Even, so that the last tap goes home: the main tabs end on the store, whose own tabs come next.
 */
const TIMES = 8;

/** Goes to one tab and back, several times. The later ones count, when both have their content. */
async function switchOften(phone: Phone, tab: string, home: string) {
  const times: number[] = [];
  for (let i = 0; i < TIMES; i++) {
    // Even turns go to the tab and odd ones home. A tap on the tab already selected would bring no
    // new match, and `tapAndWatch` would run into its limit.
    const { firstFrame } = await tapAndWatch(phone, `role=tab[name="${i % 2 ? home : tab}"]`, SELECTED);
    times.push(firstFrame);
  }
  // Leaves the last five of the eight times.
  return median(times.slice(3));
}

export default measure({
  rows: {
    main: { name: "switching a main tab: first frame", unit: "ms" },
    store: { name: "switching a tab of the store: first frame", unit: "ms", atMost: 100 },
  },
  async module(phone) {
    await phone.openStore();
    return { main: await switchOften(phone, "书架", "书城"), store: await switchOften(phone, "言情", "精选") };
  },
  async baseline(phone) {
    await phone.run("blank", "showTabs");
    const time = await switchOften(phone, "one", "two");
    return { main: time, store: time };
  },
});
