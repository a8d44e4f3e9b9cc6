/*
 * Checks which changes a view of the store hears of, and which values of an answer are taken when
 * the reader's own changes and other answers cross it.
 */
import { autorun } from "mobx";
import { expect, test } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { askedNow } from "./asked.ts";
import { BaseStore } from "./base_store.ts";

test("a view follows the one value that it reads, from before it is known", () => {
  const store = new BaseStore<{ isLiked: boolean; likeCount: number }>();
  const seen: (number | undefined)[] = [];
  const stop = autorun(() => seen.push(store.getItem("7")?.likeCount));
  store.count("7", "likeCount");
  store.update("7", { isLiked: true });
  store.update("7", { likeCount: 1 });
  store.update("7", { isLiked: false, likeCount: undefined });
  // Takes 1 down to 0; the next one is held at 0, which is no change, so the view isn't run again.
  store.count("7", "likeCount", -1);
  store.count("7", "likeCount", -1);
  store.clear();
  stop();
  expect(seen).toEqual([undefined, undefined, 1, 0, undefined]);
});

test("what the reader has changed outlasts the answers that were asked for before, but not the reader", () => {
  const store = new BaseStore<{ isFollowed: boolean; fans: number }>();
  const ask = () =>
    askedNow((fans: number) => {
      store.learn("7", { isFollowed: false, fans });
      return { ...store.getItem("7") };
    });
  const early = ask();
  store.change("7", { isFollowed: true });
  const late = ask();
  // The change came after this request, so `isFollowed` stays, while `fans`, which nobody has
  // changed, is taken.
  expect(early(1)).toEqual({ isFollowed: true, fans: 1 });
  expect(late(2)).toEqual({ isFollowed: false, fans: 2 });
  expect(early(1)).toEqual({ isFollowed: false, fans: 2 }); // answers come in any order
  store.count("7", "fans");
  expect(late(2)).toEqual({ isFollowed: false, fans: 3 });
  store.change("7", { isFollowed: true });
  // Clears the moments but not the items, so even the oldest answer counts as new afterwards.
  forgetReader();
  expect(early(3)).toEqual({ isFollowed: false, fans: 3 });
});
