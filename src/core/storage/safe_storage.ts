import { type Field, inJson, int, model, one, raw, readEach } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { Box } from "#platform/box_store.ts";

/** What was written under a key. Without a value it has ended. */
const entry = inJson(one(model({ time: int.required, value: raw }))).required;

const box = new Box("safe_storage");

/** All texts of `localStorage`; nothing where the web view has none. */
function readCopies() {
  try {
    return Object.entries<string>(localStorage);
  } catch (error) {
    ZqLogger.error(`the phone keeps no copies: ${error}`);
  }
}

/** What was written last under each key that begins like this, as far as the phone tells by now. */
function readNewest(start: string) {
  const stored = box.keys.map((key) => [String(key), box.getIfReady(key)] as const);
  const texts = [...stored, ...(readCopies() ?? [])].filter(([key]) => key.startsWith(start));
  const entries = readEach(texts, ([key, text]) => ({ key, ...entry.read(text, {}) }));
  return new Map(entries.sort((a, b) => a.time - b.time).map(({ key, ...newest }) => [key, newest]));
}

/** Done when the phone has it, or can't take it now. */
async function write(key: string, value?: unknown) {
  const last = readNewest(key).get(key)?.time ?? 0;
  const text = JSON.stringify({ time: Math.max(Date.now(), last + 1), value }); // the phone's clock may have been set back
  try {
    localStorage.setItem(key, text);
  } catch (error) {
    ZqLogger.error(`${key} has no copy: ${error}`);
  }
  await box.put(key, text);
}

/**
 * As `Storage`, for what costs readers money when it is forgotten, such as an open payment. It is kept twice, in the phone's
 * database and in `localStorage`: a phone may lose one of them, refuse it, or never open it. What was written last counts. An end
 * is written, too, and stays, so that no older copy brings back what has ended.
 */
export const SafeStorage = {
  /** All whose keys begin like this, by their keys. Where there are no copies it waits for a slow phone, and fails if it is silent. */
  async getItems<T>(start: string, field: Field<T>) {
    await box.settle();
    if (!readCopies()) await box.ready();
    const open = [...readNewest(start)].filter(([, { value }]) => value !== undefined);
    return new Map(readEach(open, ([key, { value }]) => [key, field.read(value, {})] as const));
  },
  setItem: (key: string, value: unknown) => write(key, value),
  removeItem: (key: string) => write(key),
};
