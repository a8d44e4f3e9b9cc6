import "fake-indexeddb/auto";
import { expect, it, vi } from "vitest";
import { HiveManager } from "#core/io/hive_manager.ts";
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
