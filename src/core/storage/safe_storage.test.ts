import "fake-indexeddb/auto";
import { afterEach, expect, test, vi } from "vitest";
import { text } from "#core/model/decode.ts";

/** What a phone has just now. A silent database never answers. */
type Phone = "both" | "only copies" | "copies and a silent database" | "only the database";

const copies: Record<string, string> = Object.create({
  setItem(this: Record<string, string>, key: string, value: string) {
    this[key] = value;
  },
});
let time = 1000;

/** Starts the module anew, by a clock that goes on, or that was set back meanwhile. */
async function start(phone: Phone, step: number) {
  vi.resetModules();
  vi.restoreAllMocks();
  vi.spyOn(console, "warn").mockReturnValue();
  vi.setSystemTime((time += step));
  vi.stubGlobal("localStorage", phone === "only the database" ? null : copies);
  if (phone === "only copies")
    vi.spyOn(indexedDB, "open").mockImplementation(() => {
      throw new DOMException("no database", "UnknownError");
    });
  if (phone === "copies and a silent database") {
    vi.spyOn(IDBOpenDBRequest.prototype, "addEventListener").mockReturnValue();
    vi.spyOn(AbortSignal, "timeout").mockReturnValue(AbortSignal.abort());
  }
  const { SafeStorage } = await import("./safe_storage.ts");
  await SafeStorage.getItems("", text); // whoever writes has read before
  return SafeStorage;
}

afterEach(() => void vi.useRealTimers());

test.each<[kept: Phone, ended: Phone | "nothing", read: Phone]>([
  ["both", "nothing", "only copies"],
  ["both", "nothing", "copies and a silent database"],
  ["both", "nothing", "only the database"],
  ["only copies", "nothing", "both"],
  ["only the database", "nothing", "both"],
  ["both", "only copies", "both"],
  ["both", "only the database", "both"],
  ["both", "both", "only copies"],
  ["both", "both", "only the database"],
])("what is kept with %s and ended with %s is known with %s", async (kept, ended, read) => {
  for (const step of [1, -1]) {
    const key = `${kept} ${ended} ${read} ${step}`;
    await (await start("both", step)).removeItem(key); // an earlier one
    await (await start(kept, step)).setItem(key, "open");
    if (ended !== "nothing") await (await start(ended, step)).removeItem(key);
    const open = (await (await start(read, step)).getItems(key, text)).get(key);
    expect(open).toBe(ended === "nothing" ? "open" : undefined);
  }
});
