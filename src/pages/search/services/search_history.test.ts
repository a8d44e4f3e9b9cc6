/*
 * Runs the history store against an in-memory IndexedDB and a fake app channel. Both tests share
 * one stored history, so the first removes its entry; otherwise the second would never ask the app
 * for earlier words.
 */
import "fake-indexeddb/auto";
import { expect, test } from "vitest";
import { HiveSearchHistoryKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { SearchHistoryStore } from "./search_history.ts";

const host = connectTestHost();

test("words are kept also where the app can't tell of earlier ones", async () => {
  host.handle("app.channel", () => {
    throw new Error("unknown method");
  });
  expect(await SearchHistoryStore.saveItem("灯")).toEqual(["灯"]);
  await (await HiveManager.appBox).delete(HiveSearchHistoryKeys.history);
});

test("the history begins with the app's, loses no word, and stays empty once it is cleared", async () => {
  host.handle("app.channel", () => "长夜, 推理 ,,");
  const { getItems, saveItem, clear } = SearchHistoryStore;
  expect(await getItems()).toEqual(["长夜", "推理"]);
  // Saves started together run in turn: "长夜" moves from the app's words to the front, then "C++"
  // goes before it.
  await Promise.all([saveItem("灯"), saveItem("长夜"), saveItem("C++")]);
  expect(await getItems()).toEqual(["C++", "长夜", "灯", "推理"]);
  await Promise.all(Array.from({ length: 20 }, (_, i) => saveItem(`词${i}`)));
  const full = await getItems();
  expect([full.length, full[0], full.at(-1)]).toEqual([20, "词19", "词0"]);
  // Not awaited, yet queued before the clearing, which therefore removes this word too.
  void saveItem("晚到");
  await clear();
  expect(await getItems()).toEqual([]);
});
