import "fake-indexeddb/auto";
import { expect, test } from "vitest";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { forgetReader } from "#core/user/reader.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { drafts } from "./drafts.ts";

test("a post that an earlier version has kept for anybody is the first reader's who finds it", async () => {
  let reader = "1";
  connectTestHost().handle("zq_data", () => reader);
  const box = await HiveManager.draftBox;
  await box.put("invitationTitle", "书荒");
  await box.put("invitationContent", "写了很久");
  await box.put("invitationImagesPath", ["a.jpg"]);
  await box.put("invitationImagesCosUrl", ["https://a"]);
  await box.put("invitationIsAnonymous", true);
  const found = [];
  for (reader of ["1", "2", "1"]) {
    forgetReader();
    const draft = drafts.post();
    await draft.open();
    found.push(draft.written);
  }
  const post = {
    title: "书荒",
    text: "写了很久",
    pictures: [{ fileUrl: "a.jpg", cosUrl: "https://a" }],
    isAnonymous: true,
  };
  expect(found).toEqual([post, { title: "", text: "", pictures: [] }, post]);
});
