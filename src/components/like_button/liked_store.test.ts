/*
 * Checks that a like and its count come out the same whether the answer to an earlier request
 * arrives before or after the like.
 */
import { expect, test } from "vitest";
import { askedNow } from "#core/store/asked.ts";
import { LikedStore } from "./liked_store.ts";

/**
 * `told` is protected, so answers are fed in through a subclass.
 */
class Store extends LikedStore<{ isLiked: boolean; likeCount: number }> {
  answer(isLiked: boolean, likeCount: number) {
    this.update("7", this.told("7", isLiked, likeCount));
  }
}

test.each([
  ["was on its way at the like", false, 9, [true, 10]],
  ["was on its way, and the reader liked it before they logged in", true, 10, [true, 10]],
])("a like stays when an answer comes late that %s", (_, isLiked, likeCount, expected) => {
  for (const isLate of [true, false]) {
    const store = new Store();
    // In the second case a guest already sees 10: the like then makes 11, and the late answer sets
    // it back to 10.
    store.answer(false, isLiked ? 10 : 9); // as a guest sees it
    const answer = askedNow(() => store.answer(isLiked, likeCount));
    if (!isLate) answer();
    store.like("7", { isLiked: true });
    if (isLate) answer();
    expect([store.getItem("7")?.isLiked, store.getItem("7")?.likeCount]).toEqual(expected);
  }
});
