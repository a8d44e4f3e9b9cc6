import { expect, test } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { Comment } from "./comment.ts";
import { commentStore, replyStore } from "./store.ts";

const comment = (json: object) =>
  Comment.fromJson({ id: "7", replyList: [{ replyId: "1", isLike: 1, likeCount: 3 }], ...json });

test("a decoded comment and its answers are known to every page", () => {
  commentStore.update("7", { isDeleted: true });
  commentStore.keep([comment({ isLike: 1, likeCount: 5 })]);
  expect(commentStore.getItem("7")).toEqual({ isDeleted: true, isLiked: true, likeCount: 5, replyCount: 0 });
  expect(replyStore.getItem("1")).toEqual({ isLiked: true, likeCount: 3 });

  commentStore.count("7", "replyCount");
  commentStore.keep([comment({ likeCount: 4 })]); // without a count of answers
  expect(commentStore.getItem("7")).toEqual({ isDeleted: true, isLiked: false, likeCount: 4, replyCount: 1 });
});

test("likes are those of one reader", () => {
  commentStore.keep([comment({ isLike: 1, likeCount: 5 })]);
  forgetReader();
  expect(commentStore.getItem("7")).toMatchObject({ isLiked: false, likeCount: 5 });
  expect(replyStore.getItem("1")).toEqual({ isLiked: false, likeCount: 3 });
});

test.each([
  [
    { id: "7", commentId: "9", createTime: "刚刚", createTimeOrigin: 5 },
    { commentId: "7", createTimeStr: "刚刚", createTime: 5 },
  ],
  [
    { id: null, commentId: "9" },
    { commentId: "9", createTimeStr: "", createTime: undefined },
  ],
])("reads %o", (json, fields) => expect(Comment.fromJson(json)).toMatchObject(fields));

test("finds who wrote it, beside the text or in an object of its own", () => {
  const beside = Comment.fromJson({ commentUserId: "3", commentAuthorId: "6", isAuthor: 1, createTime: "昨天" });
  expect(beside.userInfo).toMatchObject({ userId: "3", authorId: "6", isAuthor: 1, createTime: undefined });
  expect(Comment.fromJson({ userInfo: { userId: "4" }, userId: "5" }).userInfo.userId).toBe("4");
  expect(Comment.fromJson({}).userInfo.nickName).toBe("");
});
