import { expect, test, vi } from "vitest";
import { Post } from "#components/post_item/post.ts";
import { forgetReader } from "#core/user/reader.ts";
import { selfPosts } from "./self_posts.ts";

const now = new Date(2026, 4, 9, 10).getTime();
vi.setSystemTime(now);
const post = (postId: string, minutes: number) => ({ postId, createTimeOrigin: now - minutes * 60_000 });
const feed = [post("a", 10), post("b", 30)].map((json) => Post.fromJson(json));
const ids = (page: readonly Post[]) =>
  selfPosts.mergeInto(page, now).map(({ postId, createTimeText }) => postId + createTimeText);

test("the reader's own posts stand at their time until the service lists them", () => {
  selfPosts.add(post("old", 50));
  selfPosts.add(post("x", 20));
  selfPosts.add(post("y", 15));
  selfPosts.add(post("new", 0));
  expect(ids(feed)).toEqual(["new刚刚", "a", "y15分钟前", "x20分钟前", "b"]);
  const listed = [Post.fromJson(post("new", 0)), ...feed];
  expect(ids(listed)).toEqual(["new", "a", "y15分钟前", "x20分钟前", "b"]);
  selfPosts.forgetListed(listed);
  selfPosts.delete("y");
  expect(ids(feed)).toEqual(["a", "x20分钟前", "b"]);
  forgetReader();
  expect(ids(feed)).toEqual(["a", "b"]);
});

test("a first post shows where the reader follows nobody", () => {
  selfPosts.add(post("first", 0));
  expect(ids([])).toEqual(["first刚刚"]);
});
