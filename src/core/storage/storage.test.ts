import "fake-indexeddb/auto";
import { expect, test } from "vitest";
import { int, text } from "#core/model/decode.ts";
import { Storage } from "./storage.ts";

test("gives back what was stored, as the kind that is asked for", async () => {
  expect(await Storage.getItem("count", int.or(0))).toBe(0);
  await Promise.all([Storage.setItem("count", 3), Storage.setItem("name", "长夜")]);
  expect(await Storage.getItem("count", int.or(0))).toBe(3);
  await expect(Storage.getItem("count", text)).rejects.toThrow("count must be a text, but is a number");
  await Storage.removeItems(["count", "never there"]);
  expect([await Storage.getItem("count", int), await Storage.getItem("name")]).toEqual([undefined, "长夜"]);
});
