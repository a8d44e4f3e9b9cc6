import { beforeEach, expect, test, vi } from "vitest";
import { commentItemApi } from "./api.ts";
import { Comment } from "./comment.ts";
import { Reply } from "./reply.ts";
import { replyStore } from "./store.ts";
import { SubReplies } from "./sub_replies.ts";

const replies = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, i) => Reply.fromJson({ replyId: String(from + i) }));
const asked: number[][] = [];
let total = 25;
vi.spyOn(commentItemApi, "getReplies").mockImplementation((async (_: object, page: number, size: number) => {
  asked.push([page, size]);
  const end = Math.min(page * size, total);
  return { data: { total, isLast: Number(end === total), items: replies((page - 1) * size, end) } };
}) as never);
const start = (shown: number, replyCount: number) =>
  new SubReplies(Object.assign(Comment.fromJson({ replyCount }), { replyList: replies(0, shown) }));
const idsOf = ({ items }: SubReplies) => items.map(({ replyId }) => Number(replyId));

beforeEach(() => {
  asked.length = 0;
  total = 25;
});

test("pages on to the last answer, without gaps or repeats, also after one was deleted", async () => {
  const answers = start(2, 25);
  await answers.loadMore();
  answers.remove(answers.items[3]!);
  total = 24;
  for (let page = 0; page < 3; page++) await answers.loadMore();
  expect(asked.map(([page]) => page)).toEqual([1, 1, 2, 3]);
  expect([...new Set(idsOf(answers))].length).toBe(idsOf(answers).length);
  expect(answers.hasMore).toBe(false);
});

test("an answer that is deleted while others load stays away", async () => {
  const answers = start(2, 25);
  const loading = answers.loadMore();
  replyStore.delete("1");
  answers.remove(answers.items[1]!);
  await loading;
  expect([idsOf(answers).includes(1), answers.count]).toEqual([false, 24]);
  replyStore.clear();
});

test("shows one page of a comment that brings thousands, and goes on from there", async () => {
  total = 3000;
  const answers = start(3000, 3000);
  expect(answers.items).toHaveLength(10);
  await answers.loadMore();
  expect(asked).toEqual([[2, 10]]);
  expect(idsOf(answers)).toEqual(Array.from({ length: 20 }, (_, i) => i));
});

test.each([
  [1, 6, 7, []],
  [0, 1, 25, [[1, 2]]],
  [2, 6, 25, [[2, 2]]],
])("after an answer below %i of %i there are %i", async (shown, count, after, requests) => {
  const answers = start(shown, count);
  await answers.afterReply();
  expect([answers.count, asked]).toEqual([after, requests]);
});
