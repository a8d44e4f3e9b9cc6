import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { inJson, int, list, text } from "#core/model/decode.ts";
import { Storage } from "./storage.ts";

test("gives back what was stored as the kind that is asked for, and takes any other for none", async () => {
  expect(await Storage.getItem("count", int.or(0))).toBe(0);
  await Promise.all([Storage.setItem("count", 3), Storage.setItem("name", "长夜")]);
  expect(await Storage.getItem("count", int.or(0))).toBe(3);
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  expect(await Storage.getItem("count", text.or("none"))).toBe("none");
  expect(warn).toHaveBeenCalledWith(expect.stringMatching("count .* must be a text, but is a number"));
  await Storage.updateItem("count", inJson(list(int)).or([]), (stored) => JSON.stringify([...stored, 4]));
  expect(await Storage.getItem("count", inJson(list(int)))).toEqual([4]);
  await Storage.removeItems(["count", "never there"]);
  expect([await Storage.getItem("count", int), await Storage.getItem("name")]).toEqual([undefined, "长夜"]);
});
