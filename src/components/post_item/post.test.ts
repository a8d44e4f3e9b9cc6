/*
 * Checks two rules of posts: a like belongs to one reader, while the count is everybody's, and
 * pictures from foreign hosts are dropped during decoding.
 */
import { expect, test, vi } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { Post, postStore } from "./post.ts";

test("what one reader likes, the next one doesn't", () => {
  postStore.update("1", { isLiked: true, likeCount: 8 });
  forgetReader();
  expect(postStore.getItem("1")).toEqual({ isLiked: false, likeCount: 8 });
});

test("a post and its comments load no pictures from strangers, who would learn who reads it", () => {
  vi.stubGlobal("location", { href: "file:///app/index.html" });
  const own = "https://community-img.velt.example/a_800x600.jpg";
  const img = "https://stranger.example/t_800x600.jpg";
  // The third address merely begins like the own domain, so comparing beginnings would let it
  // through.
  const post = Post.fromJson({
    imgList: [img, own, "https://velt.example.to/t.jpg"],
    commentList: [{ img, replyList: [{ img }, { img: own }] }],
  });
  expect(post.imgList).toEqual([own]);
  const [comment] = post.commentList;
  // A comment keeps its place and loses only its picture.
  expect([comment!.img, ...comment!.replyList.map((reply) => reply.img)]).toEqual([undefined, undefined, own]);
});
