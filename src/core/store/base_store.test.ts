import { autorun } from "mobx";
import { expect, test, vi } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { BaseStore } from "./base_store.ts";

test("a view follows the one value that it reads, from before it is known", () => {
  const store = new BaseStore<{ isLiked: boolean; likeCount: number }>();
  const seen: (number | undefined)[] = [];
  const stop = autorun(() => seen.push(store.getItem("7")?.likeCount));
  store.count("7", "likeCount");
  store.update("7", { isLiked: true });
  store.update("7", { likeCount: 1 });
  store.update("7", { isLiked: false, likeCount: undefined });
  store.count("7", "likeCount", -1);
  store.count("7", "likeCount", -1);
  store.clear();
  stop();
  expect(seen).toEqual([undefined, undefined, 1, 0, undefined]);
});

test("what the reader has changed outlasts the answers that were on their way, but not the reader", () => {
  const clock = vi.spyOn(performance, "now").mockReturnValue(0);
  const store = new BaseStore<{ isFollowed: boolean; fans: number }>();
  const answer = (fans: number) => {
    store.learn("7", { isFollowed: false, fans });
    return { ...store.getItem("7") };
  };
  store.change("7", { isFollowed: true });
  expect(answer(1)).toEqual({ isFollowed: true, fans: 1 });
  clock.mockReturnValue(20_000);
  expect(answer(2)).toEqual({ isFollowed: false, fans: 2 });
  store.change("7", { isFollowed: true });
  forgetReader();
  expect(answer(3)).toEqual({ isFollowed: false, fans: 3 });
  clock.mockRestore();
});
