/*
 * Checks which themes fit into the bar and where a page's themes come from. The service is mocked
 * anew for each load, with an answer that names a theme, an empty one and a failure.
 */
import { expect, test, vi } from "vitest";
import { api } from "#pages/book_store/services/api.ts";
import { LoveTagModel } from "#pages/book_store/services/models/love.ts";
import { loadThemes, themesInBar } from "./themes.ts";

/**
 * One theme for each letter, so a bar can be written as a short string.
 */
const named = (names: string) => [...names].map((name, i) => ({ title: name, name, type: String(i + 1) }));

// The bar holds six. "h" stands beyond that and takes the last place after "abcde"; "x" is not
// found, so the bar starts at 0.
test.each([
  ["abc", "b", "abc", 1],
  ["abcdefgh", "f", "abcdef", 5],
  ["abcdefgh", "h", "abcdeh", 5],
  ["abcdefgh", "x", "abcdef", 0],
])("of the themes %s, opened on %s, the bar shows %s from place %i", (all, name, shown, start) => {
  const bar = themesInBar(named(all), name);
  expect([bar.themes.map((theme) => theme.name).join(""), bar.start]).toEqual([shown, start]);
});

test("a page has its own themes when the service names none or fails", async () => {
  const ask = vi.spyOn(api, "getConfigTabInfo");
  const load = async () => (await loadThemes({ type: 1, name: "b", themes: named("ab") })).themes;
  ask.mockResolvedValueOnce(LoveTagModel.fromJson({ data: [{ name: "c", id: 10001, type: 3 }] }));
  // The numbers for id and type come out as strings, and a missing title as an empty one.
  expect(await load()).toEqual([{ title: "", name: "c", id: "10001", type: "3" }]);
  ask.mockResolvedValueOnce(LoveTagModel.fromJson({ data: [] }));
  expect(await load()).toHaveLength(2);
  ask.mockRejectedValueOnce(new Error("offline"));
  expect(await load()).toHaveLength(2);
});
