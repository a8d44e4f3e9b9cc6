import { expect, test, vi } from "vitest";
import { postStore } from "#components/post_item/post.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { feeds } from "./feeds.ts";

test("a feed that is loaded anew says whether its reader likes a post, not what the one before did", async () => {
  const data = { items: [{ postId: "1", isLike: 0, likeCount: 7, commentCount: 2 }] };
  vi.spyOn(dioManager.client, "send").mockResolvedValue({ data: { code: 0, data } } as never);
  postStore.update("1", { isLiked: true, likeCount: 8 });
  await feeds.getRecommended(0);
  expect(postStore.getItem("1")).toEqual({ isLiked: false, likeCount: 7, commentCount: 2 });
});
