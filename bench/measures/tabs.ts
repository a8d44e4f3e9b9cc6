import { measure } from "../measure.ts";
import { tapAndWatch } from "../opening.ts";
import type { Phone } from "../phone.ts";

const SELECTED = "[role=tab][aria-selected=true]";

/** Goes to one tab, back to the other, and then again: the second time counts, when both have their content. */
async function switchAgain(phone: Phone, tab: string, home: string) {
  const times: number[] = [];
  for (const name of [tab, home, tab, home]) {
    const { firstFrame } = await tapAndWatch(phone, `role=tab[name="${name}"]`, SELECTED);
    times.push(firstFrame);
  }
  return Math.max(...times.slice(2));
}

export default measure({
  rows: {
    main: { name: "switching a main tab: first frame", unit: "ms" },
    store: { name: "switching a tab of the store: first frame", unit: "ms", atMost: 100 },
  },
  async module(phone) {
    await phone.openStore();
    return { main: await switchAgain(phone, "书架", "书城"), store: await switchAgain(phone, "言情", "精选") };
  },
  async baseline(phone) {
    await phone.run("blank", "showTabs");
    const time = await switchAgain(phone, "one", "two");
    return { main: time, store: time };
  },
});
