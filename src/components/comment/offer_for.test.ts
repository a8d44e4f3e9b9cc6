import { expect, test, vi } from "vitest";
import { Modal } from "#core/modal/modal.tsx";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { Comment } from "./comment.ts";
import { offerFor } from "./offer_for.ts";

test.each([
  ["the reader's own", { isOwn: 1 }, ["删除"]],
  ["their own, loaded before they logged in", { isOwn: 0, userId: "10001" }, ["删除"]],
  ["somebody else's", { isOwn: 0, userId: "20001" }, ["举报"]],
  ["of nobody who is named", { isOwn: 0 }, ["举报"]],
  ["neither theirs nor for them to report", { isOwn: 2, userId: "20001" }, []],
])("%s: %o offers %o", async (_, json, offered) => {
  vi.spyOn(ZqData, "ktguid", "get").mockResolvedValue("10001");
  const opened = vi.spyOn(Modal, "actionSheet").mockReset().mockResolvedValue(undefined);
  await offerFor({} as PageContext, Comment.fromJson(json), { remove: async () => {}, report: () => {} });
  expect(opened.mock.calls[0]![1].map(({ text }) => text)).toEqual(offered);
});

test("a second tap before the service has answered deletes nothing more", async () => {
  vi.spyOn(ZqData, "ktguid", "get").mockResolvedValue("10001");
  const opened = vi.spyOn(Modal, "actionSheet").mockReset().mockResolvedValue(undefined);
  const remove = vi.fn(() => new Promise(() => {}));
  const comment = Comment.fromJson({ isOwn: 1 });
  for (const _ of [1, 2]) await offerFor({} as PageContext, comment, { remove, report: () => {} });
  for (const [, [deletion]] of opened.mock.calls) deletion!.onTap?.({ close() {} } as PageContext);
  expect(remove).toHaveBeenCalledTimes(1);
});
