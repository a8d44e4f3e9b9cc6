import { openBox } from "#platform/box_store.ts";
import type { HiveObjectName } from "./records.ts";

const DEFAULT_LIMIT = 100;

/** Keeps the monitor's records on the device, one box for each kind, the oldest first. */
export const RecordStorage = {
  /** Makes room by dropping the oldest records; a limit of 0 keeps them all. */
  async add(record: HiveObjectName, { limit = DEFAULT_LIMIT } = {}) {
    const box = await openBox(record.classTableName);
    const surplus = limit > 0 ? box.keys.slice(0, Math.max(0, box.keys.length - limit + 1)) : [];
    await Promise.all([box.delete(...surplus), box.add({ ...record })]);
  },

  /** The oldest records of a kind, and the function that removes them. */
  async take<T extends HiveObjectName>(type: new () => T, count: number) {
    const box = await openBox(new type().classTableName);
    const keys = box.keys.slice(0, count);
    const records = keys.map((key) => Object.assign(new type(), box.getIfReady(key)));
    return { records, remove: () => box.delete(...keys) };
  },
};
