/*
 * Checks that a follow reaches the stores when it succeeds and not when it fails, and that an
 * older answer doesn't undo it. The HTTP client's send is replaced, while the stores are the real
 * ones.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { authorStore, personStore } from "#components/follow_button/authors.ts";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { forgetReader } from "#core/user/reader.ts";
import { PersonUser } from "./models.ts";
import { followPerson, loadPerson } from "./person_page.ts";

const send = vi.spyOn(dioManager.client, "send");
const known = () => [personStore.getItem("30")?.isFollowed, authorStore.getItem("7")?.isFollowed];
// The stores are shared between the tests. Without this, the second case would find "30" followed
// already and fail before its own follow.
beforeEach(forgetReader);

test.each([
  ["an author", 1, [true, true]],
  ["a reader", 0, [true, undefined]],
])("following %s shows on all their pages", async (_, isAuthor, expected) => {
  // Both cases carry authorId "7", so it is isAuthor alone that decides whether authorStore
  // changes.
  const user = PersonUser.fromJson({ isAuthor, authorId: "7", badgeInfo: {} });
  // The first attempt fails, and the stores must stay as they were.
  send.mockRejectedValueOnce(new HttpError({ baseUrl: "", path: "/follow", query: {} } as never, new Error("offline")));
  await expect(followPerson("30", user, true)).rejects.toThrow();
  expect(known()).toEqual([undefined, undefined]);
  send.mockResolvedValueOnce({ data: { code: 0 } } as never);
  await followPerson("30", user, true);
  expect(known()).toEqual(expected);
});

test("a follow outlasts an older answer, which the page has asked for at the log-in", async () => {
  const page = { userInfo: { userId: "30", isRelated: 0, badgeInfo: {} }, bookShelfInfo: {}, bookListInfo: {} };
  const data = { ...page, commentBannerInfoList: [] };
  let answer = () => {};
  const isAsked = new Promise<void>((resolve) => {
    answer = resolve;
  });
  send.mockImplementation(async ({ path }) => {
    // The follow is answered at once, while the page's two requests wait for answer().
    if (!path.includes("focus")) await isAsked;
    return { data: { code: 0, data } } as never;
  });
  const loading = loadPerson("30");
  // The load began before this follow, so its answer, with isRelated 0, is out of date when it
  // comes.
  await followPerson("30", PersonUser.fromJson({ badgeInfo: {} }), true);
  answer();
  await loading;
  expect(personStore.getItem("30")?.isFollowed).toBe(true);
  // This load begins after the follow, so its isRelated 0 is news and is taken over.
  await loadPerson("30");
  expect(personStore.getItem("30")?.isFollowed).toBe(false);
});
