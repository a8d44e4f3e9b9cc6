import { expect, test, vi } from "vitest";
import { commentStore } from "#components/comment/store.ts";
import { postStore } from "#components/post_item/post.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { postApi } from "./post_api.ts";

test("a comment or an answer that the service has taken is no failure, whatever it says of it", async () => {
  const report = vi.fn();
  vi.stubGlobal("reportError", report);
  vi.spyOn(dioManager.client, "send").mockResolvedValue({ data: { code: 0, data: { content: 7 } } } as never);
  postStore.update("1", { commentCount: 0 });
  commentStore.update("2", { replyCount: 0 });
  const toNobody = { replyUserId: null, replyUserName: null };
  const text = { postId: "1", content: "[]", img: null, isAnonymous: 0, bgcId: null, ...toNobody } as const;
  await postApi.addComment(text);
  await postApi.addReply({ ...text, type: 1, commentId: "2", replyId: "2" });
  expect(postStore.getItem("1")).toEqual({ commentCount: 2 });
  expect(commentStore.getItem("2")).toEqual({ replyCount: 1 });
  expect(report).toHaveBeenCalledTimes(2);
});
