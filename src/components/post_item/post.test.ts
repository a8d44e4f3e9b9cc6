import { expect, test } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { postStore } from "./post.ts";

test("what one reader likes, the next one doesn't", () => {
  postStore.update("1", { isLiked: true, likeCount: 8 });
  forgetReader();
  expect(postStore.getItem("1")).toEqual({ isLiked: false, likeCount: 8 });
});
