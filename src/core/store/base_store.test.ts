import { autorun } from "mobx";
import { expect, test } from "vitest";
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
