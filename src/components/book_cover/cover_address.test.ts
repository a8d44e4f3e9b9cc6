/*
 * Checks cover addresses against a simulated host and a database in memory. The host's handlers
 * and the stored stamps must be in place before `configureBookCovers` runs, since it asks for both
 * at once.
 */
import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { Storage } from "#core/storage/storage.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { configureBookCovers, getUrl } from "./cover_address.ts";

const host = connectTestHost();
host.handle("zq_data", () => "https://covers.example");
host.handle("com.kostra.hibridge", () => ({ code: 0 }));

const stamps = "bookCoverUpdateTime";
const change = (updateMap: string) =>
  host.call("com.kostra.hibridge", "invoke", { url: `/_event/updateCover?${new URLSearchParams({ updateMap })}` });

test("covers lie where the host says, and what changed before is remembered when one changes early", async () => {
  await Storage.setItem(stamps, { 1: "10", 2: "20" });
  configureBookCovers();
  // Sent without waiting for the stored stamps: book 1 must end at 11, not fall back to 10, and
  // book 2 must keep its 20.
  await change('{"1":"11"}');
  await vi.waitFor(() =>
    expect([1, 2, 3].map((id) => getUrl(`${id}`))).toEqual([
      "https://covers.example/cover/1001/c_1/180?imageMogr2/format/webp|t/11",
      "https://covers.example/cover/1001/c_2/180?imageMogr2/format/webp|t/20",
      "https://covers.example/cover/1001/c_3/180?imageMogr2/format/webp",
    ]),
  );
  await vi.waitFor(async () => expect(await Storage.getItem(stamps)).toEqual({ 1: "11", 2: "20" }));
});
