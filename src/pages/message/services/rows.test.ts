/*
 * Decodes messages from sparse JSON and checks what rowOf, idOf, threadUrl and ownReply make of
 * them. The tables for rowOf go by mtype and submtype, the pair under which ROWS keeps its makers,
 * and cover the fallbacks for empty or zero ids besides the plain cases.
 */
import { expect, it } from "vitest";
import { Message } from "./api.ts";
import { idOf, rowOf } from "./rows.ts";
import { ownReply, threadUrl } from "./threads.ts";

/**
 * The model requires replyUser, so an empty one is filled in and a case names just the fields that
 * it is about.
 */
const message = (fields: object) => Message.fromJson({ replyUser: {}, ...fields });
const book = { commentId: "5", replyBookId: "1", replyBookName: "长夜", replyChapterId: "3", replyChapterName: "雨" };
const role = { commentId: "5", replyRoleId: "7", replyRoleName: "小满", replyBookName: "长夜" };

// The last two columns are the addresses of the conversation and of the link. For a chapter a
// replyId of "0" gives way to commentId 5. Under 4/8 the empty commentId takes away the
// conversation but not the link.
it.each([
  ["5/24", book, "/book/1/comment/5?currentId=", "/book/1"],
  ["5/25", { ...book, replyId: "8" }, "/book/1/comment/5?currentId=8", "/book/1"],
  ["4/8", { ...book, commentId: "" }, "", "/book/1"],
  ["5/22", book, "/book/1/3/comment?currentId=5", "/book/1/3"],
  ["5/23", { ...book, replyId: "0" }, "/book/1/3/comment?currentId=5", "/book/1/3"],
  ["4/18", { ...book, replyId: "8" }, "/book/1/3/comment?currentId=8", "/book/1/3"],
  ["5/20", role, "/role/7/comment/5?currentId=", "/role/7"],
  ["5/21", { ...role, replyRoleName: "" }, "/role/7/comment/5?currentId=", undefined],
  ["4/16", { ...role, replyId: "8" }, "/role/7/comment/5?currentId=8", "/role/7"],
  ["4/17", { booklistId: "3", booklistName: "夜", replyId: "8" }, "/booklist/3/comment?currentId=8", "/booklist/3"],
])("%s leads to the conversation, and to what it is about", (types, fields, url, linkUrl) => {
  const [mtype, submtype] = types.split("/").map(Number);
  const row = rowOf(message({ mtype, submtype, ...fields }));
  // The pattern matches 5/24, 5/22, 5/20 and 4/17, which are about the reader's first words; the
  // other six are about an answer.
  expect(row).toMatchObject({ kind: "talk", talk: { url }, isAboutReply: !/24|22|20|17/.test(types) });
  // Testing the kind narrows the type so that talk can be read; the expectation above has already
  // settled that it is "talk".
  expect(row?.kind === "talk" && row.talk.link?.url).toBe(linkUrl);
});

// With mtype 1 a notice comes back even without an address or for an unknown submtype, but bare:
// 1/99 makes no use of its urllink.
it.each([
  [1, 4, { bookId: "1" }, "/book/1"],
  [1, 4, {}, undefined],
  [1, 7, {}, "/my/medal"],
  [1, 9, {}, "/bookshelf"],
  [1, 19, {}, "/my/upgraded/membership"],
  [1, 26, {}, "/my/creditread"],
  [1, 26, { urllink: "/rank" }, "/rank"],
  [2, 5, { urllink: "/rank" }, "/rank"],
  [3, 6, { bookId: "1" }, "/book/1/0"],
  [1, 99, { urllink: "/rank" }, undefined],
])("a notice %d/%d with %j leads to %s", (mtype, submtype, fields, url) => {
  expect(rowOf(message({ mtype, submtype, ...fields }))).toEqual(
    url ? { kind: "notice", linkText: mtype === 3 ? "立即阅读" : "查看详情", url } : { kind: "notice" },
  );
});

// 3/6 and 2/5 have makers but get an empty address, while 3/1 and 5/99 have none. As no mtype here
// is 1, no bare notice steps in.
it.each([
  [3, 6],
  [3, 1],
  [2, 5],
  [5, 99],
])("a message %d/%d without an address, or of no known kind, has no row", (mtype, submtype) => {
  expect(rowOf(message({ mtype, submtype }))).toBeUndefined();
});

// The new answer goes before the parent: 12 wins over 9, and 9 is used once the answer is "0". A
// parent of "0", or one equal to the top reply 7, adds no currentReplyId.
it.each([
  [{ post: "0", top: "7" }, ""],
  [{ top: "0" }, "/post/detail/1"],
  [{ top: "7", parent: "0", reply: "12" }, "/post/1/comment/7"],
  [{ top: "7", parent: "9", reply: "12" }, "/post/1/comment/7?currentReplyId=12"],
  [{ top: "7", parent: "9", reply: "0" }, "/post/1/comment/7?currentReplyId=9"],
  [{ top: "7", parent: "7", reply: "0" }, "/post/1/comment/7"],
])("a thread %j of the community is at %s", ({ post = "1", top, parent, reply }: Record<string, string>, url) => {
  const ids = { communityPostId: post, communityTopReplyId: top };
  expect(threadUrl(message({ ...ids, communityParentReplyId: parent, communityReplyId: reply }))).toBe(url);
});

it("puts whom an answer was for in front of it, whatever their name holds", () => {
  // Quotes and a backslash would break the JSON below if the name were pasted in without escaping.
  const replyReplyerName = '"小满\\"';
  const answer = (communityParentReplyContent: string) =>
    ownReply(message({ replyReplyerName, communityParentReplyContent }));
  expect(answer("好看")).toBe(`回复@${replyReplyerName}：好看`);
  // Text that is a JSON array gets the prefix as a run of its own at the head, and the run that
  // was there stays as it is.
  const run = { type: 1, context: "好看" };
  expect(JSON.parse(answer(JSON.stringify([run])))).toEqual([{ type: 1, context: `回复@${replyReplyerName}：` }, run]);
});

it("tells notices to everybody apart, and takes no two messages without an id for one", () => {
  const ids = [
    { messageId: 0, sysMessageId: 1 },
    { messageId: 0, sysMessageId: 2 },
    { messageId: 1 },
    { messageId: 0 },
    {},
  ];
  // An id of 0 and a missing one come out alike. Where idOf gives undefined, MessageList takes the
  // index as the key.
  expect(ids.map((fields) => idOf(message(fields)))).toEqual(["0 1", "0 2", "1 0", undefined, undefined]);
});
