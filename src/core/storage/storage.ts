import { type Field, raw } from "#core/model/field.ts";
import { openBox } from "#platform/box_store.ts";

const box = () => openBox("velt_storage");

async function readyBox() {
  const all = await box();
  await all.ready();
  return all;
}

/**
 * Key-value storage, as `localStorage` is, for small things that features keep on the device without a box of their
 * own. On a phone whose storage does not open they live in memory.
 */
export const Storage = {
  /**
   * Reads a value as the field that it should be: `getItem("count", int.or(0))`. One of another kind counts as none. Waits for a
   * slow phone, and fails where it does not answer: "not known yet" is not "none".
   */
  async getItem<T = unknown>(key: string, field: Field<T> = raw) {
    return (await readyBox()).get(key, field);
  },
  /** Hardly waits: what a slow phone has yet to tell counts as none. For what does no harm then, such as a tip that shows again. */
  async getIfReady<T = unknown>(key: string, field: Field<T> = raw) {
    return (await box()).getIfReady(key, field);
  },
  /** Whether what is missing was never stored, and not only out of reach for now. */
  async isKnown() {
    return (await box()).isRead;
  },
  async setItem(key: string, value: unknown) {
    await (await box()).put(key, value);
  },
  /** Stores what is made of the present value, whichever window has written it. */
  async updateItem<T>(key: string, field: Field<T>, change: (stored: T) => unknown) {
    await (await box()).update(key, (stored) => change(field.read(stored ?? undefined, {})));
  },
  async removeItem(key: string) {
    await (await box()).delete(key);
  },
  async removeItems(keys: string[]) {
    await (await box()).delete(...keys);
  },
};
