import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { dioManager } from "#core/http/dio_manager.ts";
import { Storage } from "#core/storage/storage.ts";
import { forgetReader } from "#core/user/reader.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { emoticonStore } from "./emoticon_store.ts";

let userId = "1";
connectTestHost().handle("zq_data", () => userId);

let lastCreateTime: number | undefined;
const packs = Array.from({ length: 7 }, (_, i) => ({
  packId: `p${i}`,
  emojiType: i ? 2 : 4,
  smallUrl: "a.png",
  type: i,
}));
const emoticons = [{ emojiId: "e", emojiSmallImage: "http://x", meaning: "你 [好]" }];
const send = vi.spyOn(dioManager.client, "send").mockImplementation(async ({ path }) => {
  const items = path.endsWith("getEmojiList") ? emoticons : packs;
  return { data: { code: 0, data: { lastCreateTime, userInfo: { isMember: 1 }, useInfo: {}, items } } } as never;
});
const shown = () => emoticonStore.packs.map(({ info }) => info.packId);

test("shows four packs until the reader chooses, and tells once of new ones", async () => {
  await emoticonStore.load();
  expect([shown(), emoticonStore.isMember, emoticonStore.hasNews]).toEqual([["p0", "p1", "p2", "p3"], true, false]);
  lastCreateTime = 5;
  await emoticonStore.load();
  expect(emoticonStore.hasNews).toBe(true);
  emoticonStore.seeNews();
  const chosen = { packId: "p6", type: 1, thumbnailUrl: "b.png", emoticons: null };
  await Storage.setItem("1usingEmojiList", [chosen, chosen]);
  await emoticonStore.load();
  expect([shown(), emoticonStore.hasNews]).toEqual([["p6"], false]);
  await Storage.setItem("1usingEmojiList", []);
  await emoticonStore.showChosen();
  expect(shown()).toEqual([]);
});

test("forgets the packs with their reader", async () => {
  userId = "2";
  await emoticonStore.load();
  expect(shown()).toHaveLength(4);
  forgetReader();
  expect([shown(), emoticonStore.isMember]).toEqual([[], undefined]);
});

test("a pack's pictures load once, under a name that a text can hold", async () => {
  await emoticonStore.load();
  const pack = emoticonStore.packs[0]!;
  send.mockClear().mockRejectedValueOnce(new Error("offline"));
  await expect(pack.load()).rejects.toThrow("offline");
  await Promise.all([pack.load(), pack.load()]);
  expect(send).toHaveBeenCalledTimes(2);
  expect(pack.emoticons.map(String)).toEqual(["[img=144x144 你好 http://x]"]);
});

test("a choice begins with the first packs, and shows in the keyboard at once", async () => {
  userId = "3";
  forgetReader();
  await emoticonStore.beginChoice();
  expect(shown()).toHaveLength(4);
  await emoticonStore.add({ packId: "p5", type: 1, smallUrl: "b.png", emojiType: 2 });
  expect(shown()).toEqual(["p5", "p0", "p1", "p2", "p3"]);
  for (const packId of shown()) await emoticonStore.remove(packId!);
  await emoticonStore.beginChoice();
  expect([shown(), emoticonStore.isKnown]).toEqual([[], true]); // they want none
  expect(await Storage.getItem("3usingEmojiList")).toEqual([]);
});
