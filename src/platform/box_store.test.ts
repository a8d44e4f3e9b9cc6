/*
 * Checks the boxes against an IndexedDB in memory that outlives the module under test. Each
 * restart loads that module afresh, so what a new box finds must have come from the database.
 * Failures are made by replacing methods of IndexedDB or the time limit, and the tests then
 * compare what the running box says with what a restarted one reads. Two loaded modules side by
 * side act as two windows.
 */
import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";

/** Opens boxes as a newly started module does. */
async function restart() {
  // Drops the module's own state, its open connection and its known boxes, but not the global
  // database.
  vi.resetModules();
  return (await import("./box_store.ts")).openBox;
}

test("values outlive the module and keep their kinds", async () => {
  const open = await restart();
  const box = await open("a");
  const value = { day: new Date(0), list: [1, "1", null], map: new Map([["k", true]]) };
  // The number 1 and the text "1" are different keys and must not overwrite each other.
  await Promise.all([box.put("value", value), box.put(1, "number"), box.put("1", "text"), box.put("gone", 0)]);
  await Promise.all([box.delete("gone", "never there"), (await open("b")).put("value", "of another box")]);

  const again = await (await restart())("a");
  expect(again.get("value")).toEqual(value);
  expect([again.get(1), again.get("1"), again.get("gone")]).toEqual(["number", "text", undefined]);
  await again.add("next");
  // Numbers come before texts. The key made by add is at least the current time, so it follows 1.
  expect(again.keys).toEqual([1, expect.any(Number), "1", "value"]);
});

test("what the phone has no room for stays while the module runs, and is stored when there is room", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const box = await (await restart())("c");
  await box.put("key", "stored");
  // Only storing fails; reading still works. The failed changes go back to the waiting ones, so
  // memory has the newer value while the database keeps the old.
  const full = vi.spyOn(IDBObjectStore.prototype, "put").mockImplementation(() => {
    throw new DOMException("full", "QuotaExceededError");
  });
  await Promise.all([box.put("key", "newer"), box.put("other", 1)]);
  await expect(box.sync()).rejects.toThrow("full");
  expect([box.get("key"), box.get("other")]).toEqual(["newer", 1]);
  // Several attempts failed, but the warning comes once until storing works again.
  expect(warn).toHaveBeenCalledOnce();
  expect((await (await restart())("c")).get("key")).toBe("stored");
  full.mockRestore();
  // Any later exchange takes the waiting changes along, so this deletion also stores the newer
  // value.
  await box.delete("other");
  expect((await (await restart())("c")).get("key")).toBe("newer");
  // A function cannot be cloned, and the copy is made before anything is set, so the old value
  // stays.
  await expect(box.put("key", () => 1)).rejects.toThrow("clone");
  expect(box.get("key")).toBe("newer");
});

test("a phone that opens the database late, or not at first, loses neither what it holds nor what is new", async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  const before = await (await restart())("d");
  await Promise.all([before.put("old", 1), before.put("gone", 1), before.put("list", [1]), before.put("changed", 1)]);
  let answer = () => {};
  const answered = new Promise<void>((done) => {
    answer = done;
  });
  const { open } = IDBFactory.prototype;
  // The request really opens the database, but its listeners hear of it only after answer is
  // called. The time limit below has already run out, so nobody waits for that.
  const opening = vi.spyOn(indexedDB, "open").mockImplementation((...args) => {
    const request = open.apply(indexedDB, args);
    const { addEventListener: listen } = request;
    request.addEventListener = (type: string, listener: any) =>
      listen.call(request, type, (event: Event) => answered.then(() => listener(event)));
    return request;
  });
  const patience = vi.spyOn(AbortSignal, "timeout").mockReturnValue(AbortSignal.abort(new Error("too late")));
  const box = await (await restart())("d");
  await expect(box.sync()).rejects.toThrow("too late");
  const add = (list: number[] = []) => [...list, list.length + 1];
  // The list is not read yet, so the two updates make [1, 2] of nothing. Once the stored [1] is
  // known they are applied to it in turn and give [1, 2, 3].
  await Promise.all([box.put("changed", 2), box.delete("gone"), box.update("list", add), box.update("list", add)]);
  expect(["old", "changed", "list"].map((key) => box.getIfReady(key))).toEqual([undefined, 2, [1, 2]]);
  await expect(box.ready()).rejects.toThrow("too late");
  expect(() => box.get("old")).toThrow("nobody knows yet"); // it is there
  patience.mockRestore();
  answer();
  await box.ready();
  expect([box.isRead, box.get("old")]).toEqual([true, 1]);
  await box.sync();

  // Now opening fails outright instead of being slow. The box then counts as known and answers
  // from memory.
  opening.mockImplementation(() => {
    throw new DOMException("no database", "UnknownError");
  });
  const openBox = await restart();
  const refused = await openBox("d");
  await refused.put("new", 3);
  expect(refused.keys).toEqual(["new"]);
  opening.mockRestore();
  // Asking for the box again retries the database and fills the same object, so holders of the
  // earlier one see the stored values too.
  expect(await openBox("d")).toBe(refused);
  expect(refused.keys.map((key) => refused.get(key))).toEqual([2, [1, 2, 3], 3, 1]);
  await refused.sync();
  expect((await (await restart())("d")).get("new")).toBe(3);
});

test("another window can delete the database or bring a newer one, and boxes go on", async () => {
  const open = await restart();
  const box = await open("e");
  const deletion = indexedDB.deleteDatabase("boxes");
  // The deletion succeeds only when every connection is closed, which the module does when told
  // that it blocks. The next put opens the database anew.
  await new Promise((done) => (deletion.onsuccess = done));
  await box.put("key", "after");
  expect((await (await restart())("e")).get("key")).toBe("after");
});

test("two windows take nothing from each other", async () => {
  const windows = [await (await restart())("g"), await (await restart())("g")];
  await Promise.all(windows.flatMap((box, i) => [box.add(`${i}a`), box.add(`${i}b`)]));
  // The second window has not seen the first one's entry. Both survive because the change is made
  // to the stored value, not to the window's copy.
  for (const [i, box] of windows.entries()) await box.update("map", (stored) => ({ ...stored, [i]: true }));
  const box = await (await restart())("g");
  expect(box.keys.map((key) => box.get(key))).toEqual([
    ...["0a", "0b", "1a", "1b"].map(() => expect.any(String)),
    { 0: true, 1: true },
  ]);
  expect(new Set(box.keys.slice(0, 4).map((key) => box.get(key))).size).toBe(4);
});

test("a large box keeps its newest entries, and can be cleared", async () => {
  await restart();
  const { largeBox } = await import("./box_store.ts");
  const raw = { read: (found: unknown) => found };
  const before = largeBox("g", 9);
  // The order of putting counts, not that of the keys: 9, 1, 5. Putting 9 again moves it to the
  // end, and 2 then exceeds the limit of three and pushes out 1.
  for (const key of ["9", "1", "5"]) await before.put(key, key);
  const box = largeBox("g", 3);
  for (const key of ["9", "2"]) await box.put(key, `new ${key}`);
  const all = () => Promise.all(["1", "2", "5", "9"].map((key) => box.get(key, raw)));
  expect(await all()).toEqual([undefined, "new 2", "5", "new 9"]);
  await largeBox("h", 3).put("1", "of another box");
  // Only the keys under this name are deleted, so the entry of the other box remains.
  await box.clear();
  expect([...(await all()), await largeBox("h", 3).get("1", raw)]).toEqual([...Array(4), "of another box"]);
});
