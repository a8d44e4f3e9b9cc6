import { readEach } from "#core/model/decode.ts";

/** The records of a module that can be read. The module fails when none can: nothing would stand under its heading. */
export function readItems<T>(items: readonly unknown[], read: (item: unknown) => T) {
  const readable = readEach(items, read);
  if (items.length && !readable.length) throw new TypeError("None of a module's items can be read.");
  return readable;
}
