import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";

/** Opens boxes as a newly started module does. */
async function restart() {
  vi.resetModules();
  return (await import("./box_store.ts")).openBox;
}

test("values outlive the module and keep their kinds", async () => {
  const open = await restart();
  const box = await open("a");
  const value = { day: new Date(0), list: [1, "1", null], map: new Map([["k", true]]) };
  await Promise.all([box.put("value", value), box.put(1, "number"), box.put("1", "text"), box.put("gone", 0)]);
  await Promise.all([box.delete("gone", "never there"), (await open("b")).put("value", "of another box")]);

  const again = await (await restart())("a");
  expect(again.get("value")).toEqual(value);
  expect([again.get(1), again.get("1"), again.get("gone", "none")]).toEqual(["number", "text", "none"]);
  await again.add("next");
  expect(again.keys).toEqual([1, 2, "1", "value"]);
});

test("a write that fails is taken back and reported", async () => {
  const box = await (await restart())("c");
  await box.put("key", "stored");
  const writes = [box.put("key", () => 1), box.put("key", () => 2)];
  expect(await Promise.allSettled(writes)).toMatchObject([{ status: "rejected" }, { status: "rejected" }]);
  expect(box.get("key")).toBe("stored");
});

test("a box that cannot be opened fails, and opens once it can", async () => {
  const open = await restart();
  const refused = vi.spyOn(indexedDB, "open").mockImplementation(() => {
    throw new DOMException("no room", "UnknownError");
  });
  await expect(open("d")).rejects.toThrow("no room");
  refused.mockRestore();
  expect(await open("d")).toBe(await open("d"));
});

test("another window can delete the database or bring a newer one, and boxes go on", async () => {
  const open = await restart();
  const box = await open("e");
  const deletion = indexedDB.deleteDatabase("boxes");
  await new Promise((done) => (deletion.onsuccess = done));
  await box.put("key", "after");
  expect((await (await restart())("e")).get("key")).toBe("after");
});

test("a database that does not answer fails its boxes instead of keeping pages waiting", async () => {
  const open = await restart();
  const silent = vi.spyOn(indexedDB, "open").mockReturnValue(new EventTarget() as IDBOpenDBRequest);
  const patience = vi.spyOn(AbortSignal, "timeout").mockReturnValue(AbortSignal.abort("too late"));
  await expect(open("f")).rejects.toBe("too late");
  silent.mockRestore();
  patience.mockRestore();
});

test("two windows take nothing from each other", async () => {
  const windows = [await (await restart())("g"), await (await restart())("g")];
  await Promise.all(windows.flatMap((box, i) => [box.add(`${i}a`), box.add(`${i}b`)]));
  for (const [i, box] of windows.entries()) await box.update("map", (stored) => ({ ...stored, [i]: true }));
  const box = await (await restart())("g");
  expect(box.keys.map((key) => box.get(key))).toEqual([
    ...["0a", "0b", "1a", "1b"].map(() => expect.any(String)),
    { 0: true, 1: true },
  ]);
  expect(new Set(box.keys.slice(0, 4).map((key) => box.get(key))).size).toBe(4);
});
