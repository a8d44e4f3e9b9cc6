/*
 * Drives the handler of the host's calls from the host's side: a test host answers data and HTTP
 * requests, and deletions are asked for over "app.channel". Two variables set the fake server's
 * answer and count its requests, and the spied toast tells when a deletion has ended. The routes
 * and the handler's set of deleted posts live on from test to test, so the tests use different
 * post ids.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Application } from "#core/application.ts";
import { cacheContext } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import "#pages/community/services/post_api.ts"; // loaded at the first deletion, which a busy machine may keep waiting
import "#pages/community/services/self_posts.ts";
import { KTRouter } from "#packages/ktrouter/router.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { HTTP_CHANNEL } from "#wire/http.ts";
import { serveHost } from "./app_handler.ts";

vi.stubGlobal("document", { activeElement: null });
const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});
vi.spyOn(console, "warn").mockImplementation(() => {});

const host = connectTestHost();
let requests = 0;
/**
 * Read again at each request, so a test can switch between success (0) and failure (-1) while the
 * HTTP status stays 200.
 */
let code = 0;
host.handle("zq_data", (method) => (method === "getBaseUrl" ? "" : "1"));
host.handle("com.kostra.hibridge", () => ({ code: 0 }));
host.handle(HTTP_CHANNEL, () => {
  requests++;
  return { status: 200, headers: [], body: new TextEncoder().encode(JSON.stringify({ code })).buffer };
});
serveHost();
Application.router = new KTRouter();

const navigator = new Navigator();
const deletePost = (postId: string, page = navigator.top!.context) =>
  host.call("app.channel", "post.delete", { postId, contextKey: cacheContext(page) });

beforeEach(() => {
  requests = 0;
  toast.mockClear();
  void navigator.push({ content: null });
  void navigator.push({ content: null });
});

test("a post is deleted once, however often the host asks, and its page closes", async () => {
  const below = navigator.routes.slice(0, -1);
  // Both calls are answered before the deletion ends; the second finds "7" already noted and sends
  // nothing.
  expect(await Promise.all([deletePost("7"), deletePost("7")])).toEqual([true, true]);
  await vi.waitFor(() => expect(toast.mock.calls).toEqual([["删除成功"]]));
  expect([requests, navigator.routes]).toEqual([1, below]);
});

test("the page of a deleted post closes alone, also when the reader has gone on, or back", async () => {
  const { context } = navigator.top!;
  const below = navigator.routes.slice(0, -1);
  void navigator.push({ content: null });
  const next = navigator.top!;
  await deletePost("5", context);
  await vi.waitFor(() => expect(toast).toHaveBeenCalledOnce());
  // The page is closed by now, so its context must pop nothing: [below, page, next] has become
  // [below, next] and stays so.
  await deletePost("6", context);
  await vi.waitFor(() => expect(toast).toHaveBeenCalledTimes(2));
  expect(navigator.routes).toEqual([...below, next]);
});

test("a post that could not be deleted can be deleted again", async () => {
  code = -1;
  await deletePost("8");
  // The failure must be seen first: while the first try runs, "8" is still noted and a second call
  // would be dropped.
  await vi.waitFor(() => expect(toast.mock.calls).toEqual([["删除失败"]]));
  code = 0;
  await deletePost("8");
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith("删除成功"));
  expect(requests).toBe(2);
});
