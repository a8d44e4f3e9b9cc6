import { failAt } from "#core/model/decode_error.ts";
import { type Field, raw } from "#core/model/field.ts";
import { openBox } from "#platform/box_store.ts";

const box = () => openBox("velt_storage");

/** Small things that features keep on the device without a box of their own. Without storage they live in memory. */
export const Storage = {
  /** Reads a value as a field of that kind: `getItem("count", int.or(0))`. Fails when another kind is stored. */
  async getItem<T = any>(key: string, field: Field<T> = raw): Promise<T> {
    const value = (await box()).get(key) ?? undefined;
    try {
      return field.read(value, {});
    } catch (error) {
      return failAt(key, error);
    }
  },
  /** Whether what is missing was never stored, and not only out of reach for now. */
  async isKnown() {
    return (await box()).isRead;
  },
  async setItem(key: string, value: unknown) {
    await (await box()).put(key, value);
  },
  /** Stores what is made of the present value, whichever window has written it. */
  async updateItem(key: string, change: (stored: any) => unknown) {
    await (await box()).update(key, change);
  },
  async removeItem(key: string) {
    await (await box()).delete(key);
  },
  async removeItems(keys: string[]) {
    await (await box()).delete(...keys);
  },
};
