/*
 * Checks the size text and the clearing of caches, with a test host in place of the phone and a
 * fake IndexedDB as storage.
 */
import "fake-indexeddb/auto";
import { expect, it } from "vitest";
import { raw } from "#core/model/decode.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { Storage } from "#core/storage/storage.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { Caches, inM } from "./caches.ts";

// Rounding goes to two decimals and drops closing zeros: 1_000_000 / 1_048_576 is about 0.954,
// hence 0.95, and one byte less than 10 M still reads 10.
it.each([
  [0, "0 M"],
  [1_000_000, "0.95 M"],
  [1_572_864, "1.5 M"],
  [5_242_880, "5 M"],
  [10_485_759, "10 M"],
])("%d bytes are %s", (bytes, text) => {
  expect(inM(bytes)).toBe(text);
});

it("clears what there is, and goes on showing what could not be cleared", async () => {
  const cleared: string[] = [];
  connectTestHost().handle("com.kostra.hibridge", (_method, { url }) => {
    if (url === "/cache/currentSize") return { code: 0, data: { chapterCache: 7, otherCache: 0 } };
    cleared.push(url);
    // The url has been pushed already, so a length of 1 means the first request to clear: that one
    // is refused, later ones succeed.
    return { code: cleared.length === 1 ? -1 : 0 };
  });
  const caches = new Caches();
  await caches.load();
  await Promise.all([HiveManager.firstChapters.put("1", "长安"), Storage.setItem("BOOK_STORE_LAST_TAB", "index")]);
  await caches.clear("other"); // the app has none, the module has
  expect(await HiveManager.firstChapters.get("1", raw)).toBeUndefined();
  expect(await Storage.getItem("BOOK_STORE_LAST_TAB")).toBe("index");
  await expect(caches.clear("chapter")).rejects.toMatchObject({ code: -1 });
  expect(caches.chapter).toBe(7);
  await caches.clear("chapter");
  expect(caches.chapter).toBe(0);
  // The size of other was 0, so its clear sent nothing. Both entries are for chapter, first
  // refused, then granted.
  expect(cleared).toEqual(["/cache/clear?type=chapter", "/cache/clear?type=chapter"]);
});
