import { expect, test, vi } from "vitest";
import { Comment } from "./comment.ts";
import { deleteComment, deleteReply } from "./deletion.ts";
import { paragraphcommentCntStore } from "./paragraph_counts.ts";
import { Reply } from "./reply.ts";
import { commentCntStore, commentStore, replyStore } from "./store.ts";

const place = { bookId: "1", chapterId: "2", paragraphId: "3" };
const comment = Comment.fromJson({ id: "7", replyCount: 2, userInfo: { userId: "30" }, ...place });
const reply = Reply.fromJson({ replyId: "9" });

test("what is deleted shows and counts nowhere, and what the service refuses to delete stays", async () => {
  commentStore.keep([comment]);
  commentCntStore.update("30", { chapterCnt: 5 });
  paragraphcommentCntStore.update("123", { commentCnt: 4 });
  const drop = vi.fn();
  commentStore.onDelete(drop);
  const known = () => [
    replyStore.isDeleted("9"),
    commentStore.getItem("7")?.replyCount,
    commentStore.isDeleted("7"),
    commentCntStore.getItem("30")?.chapterCnt,
    paragraphcommentCntStore.getItem("123")?.commentCnt,
  ];
  await expect(deleteReply(comment, reply, Promise.reject("refused"))).rejects.toBe("refused");
  await expect(deleteComment(comment, "chapterCnt", Promise.reject("refused"))).rejects.toBe("refused");
  expect([known(), drop.mock.calls.length]).toEqual([[false, 2, false, 5, 4], 0]);
  await deleteReply(comment, reply, Promise.resolve());
  await deleteComment(comment, "chapterCnt", Promise.resolve());
  expect([known(), drop.mock.calls.length]).toEqual([[true, 1, true, 4, 3], 1]);
});
