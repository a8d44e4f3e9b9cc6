import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { forgetReader } from "#core/user/reader.ts";
import { drafts } from "#pages/community/services/drafts.ts";
import { selfPosts } from "#pages/community/services/self_posts.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { HTTP_CHANNEL } from "#wire/http.ts";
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

const draft = drafts.post();
const send = () => publish({ title: "", content: "[]", tagId: "", tagName: "", draft, written: draft.written }, []);

test("a draft waits until the service has the post, and is gone then, whatever the answer holds", async () => {
  const box = await HiveManager.appBox;
  const kept = () => box.get("draft 1 community post");
  draft.change({ text: "写了很久", pictures: [{ fileUrl: "a.jpg", cosUrl: "https://a" }], isAnonymous: true });
  answer = { code: -23018, msg: "内容含敏感词" };
  await expect(send()).rejects.toThrow();
  await draft.save();
  expect(kept()).toMatchObject({ text: "写了很久", pictures: [{ fileUrl: "a.jpg", cosUrl: "https://a" }] });
  expect(await draft.place!.load("1")).toEqual(draft.written);

  answer = { code: 0, data: "no post" };
  await send();
  expect(report).toHaveBeenCalledOnce();
  await draft.save();
  expect([kept(), draft.written.isAnonymous]).toEqual([undefined, undefined]);
});

test("a post that is taken after its reader has logged out shows in no other reader's feed", async () => {
  answer = { code: 0, data: { postId: "1", userInfo: { membershipImgRatio: 1 } } };
  await send();
  expect(selfPosts.posts).toHaveLength(1);
  onRequest = forgetReader;
  await send();
  expect(selfPosts.posts).toEqual([]);
});
