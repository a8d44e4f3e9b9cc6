import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { HiveManager } from "#core/io/hive_manager.ts";
import { forgetReader } from "#core/user/reader.ts";
import { selfPosts } from "#pages/community/services/self_posts.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { HTTP_CHANNEL } from "#wire/http.ts";
import { PostDraft } from "./post_draft.ts";
import { publish } from "./publish.ts";

const report = vi.fn();
vi.stubGlobal("reportError", report);

let answer: object;
const host = connectTestHost();
host.handle("zq_data", (method) => (method === "getBaseUrl" ? "" : "1"));
host.handle("com.kostra.hibridge", () => ({ code: 0 }));
let onRequest = () => {};
host.handle(HTTP_CHANNEL, () => {
  onRequest();
  return { status: 200, headers: [], body: new TextEncoder().encode(JSON.stringify(answer)).buffer };
});

test("a draft waits until the service has the post, and is gone then, whatever the answer holds", async () => {
  const draft = new PostDraft();
  const send = () => publish({ title: "", content: "[]", tagId: "", tagName: "", onSent: () => draft.forget() }, []);
  const kept = async () => new PostDraft().load();
  (await HiveManager.appBox).put("invitationImagesPath", ["a.jpg"]);

  await draft.keep("写了很久");
  answer = { code: -23018, msg: "内容含敏感词" };
  await expect(send()).rejects.toThrow();
  expect(await kept()).toBe("写了很久");

  answer = { code: 0, data: "no post" };
  await send();
  expect(report).toHaveBeenCalledOnce();
  await draft.keep("写了很久"); // the page keeps it once more as it closes
  expect(await kept()).toBe("");
  expect((await HiveManager.appBox).get("invitationImagesPath", [])).toEqual([]);
});

test("a post that is taken after its reader has logged out shows in no other reader's feed", async () => {
  const send = () => publish({ title: "", content: "[]", tagId: "", tagName: "" }, []);
  answer = { code: 0, data: { postId: "1", userInfo: { membershipImgRatio: 1 } } };
  await send();
  expect(selfPosts.posts).toHaveLength(1);
  onRequest = forgetReader;
  await send();
  expect(selfPosts.posts).toEqual([]);
});

test("a draft that the phone has no room for is there while the app runs, and is stored when there is room", async () => {
  const box = await HiveManager.appBox;
  const full = vi.spyOn(box, "put").mockRejectedValue(new DOMException("full", "QuotaExceededError"));
  await expect(new PostDraft().keep("没有地方放")).rejects.toThrow("full");
  const reopened = new PostDraft();
  expect(await reopened.load()).toBe("没有地方放");
  full.mockRestore();
  await reopened.keep("没有地方放");
  expect(box.get("invitationContent")).toBe("没有地方放");
});

test("an editor in which nothing has changed leaves the draft of another as it is", async () => {
  const [untouched, other] = [new PostDraft(), new PostDraft()];
  const empty = await untouched.load();
  await other.load();
  await other.keep("写在另一页");
  await untouched.keep(empty);
  expect(await new PostDraft().load()).toBe("写在另一页");
});
