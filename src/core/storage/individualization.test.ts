import "fake-indexeddb/auto";
import { expect, it, vi } from "vitest";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { individualization } from "./individualization.ts";

it("keeps what the reader has refused, and takes back what the phone could not keep", async () => {
  expect(individualization.recommend).toBeUndefined();
  await individualization.read();
  expect(individualization).toMatchObject({ recommend: true, advertisement: true });
  await individualization.choose("recommend", false);
  const box = await HiveManager.individualizationBox;
  expect(box.get("recommend")).toBe(false);

  vi.spyOn(box, "sync").mockRejectedValue(new Error("full"));
  const choice = individualization.choose("advertisement", false);
  expect(individualization.advertisement).toBe(false);
  await expect(choice).rejects.toThrow("full");
  expect(individualization).toMatchObject({ recommend: false, advertisement: true });
  expect(box.get("advertisement")).toBe(true);
});

it("does not overlook a refusal on a phone that answers late", async () => {
  const box = await HiveManager.individualizationBox;
  await box.put("recommend", false);
  let answer = () => {};
  const late = [
    vi.spyOn(box, "isRead", "get").mockReturnValue(false),
    vi.spyOn(box, "getIfReady").mockReturnValue(undefined),
    vi.spyOn(box, "syncLate").mockReturnValue(new Promise((done) => (answer = done))),
  ];
  await individualization.read();
  expect(individualization.recommend).toBe(true);
  for (const spy of late) spy.mockRestore();
  answer();
  await vi.waitFor(() => expect(individualization.recommend).toBe(false));
});
