import { expect, test, vi } from "vitest";
import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import { forgetReader } from "#core/user/reader.ts";
import { memberApi } from "#pages/membership/services/api.ts";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { connectTestHost } from "#platform/test_host.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { SettingKey, SettingManager } from "../services/setting_manager.ts";
import { requestMemberPopDialog } from "./member_pop_dialog.tsx";

await connectTestDatabase();
const host = connectTestHost();
let reader = "0";
host.handle("zq_data", () => reader);
const context = {} as PageContext;

test("the membership is offered once, to readers whom the service names", async () => {
  const answer = { fullBookPrice: "9.9", isShowPopWindow: 0, bookList: [{ bookId: "1" }] };
  const asked = vi.spyOn(memberApi, "getpopWindowBooks").mockImplementation(async () => ({ data: answer }) as never);
  const dialog = vi.spyOn(Modal, "dialog").mockResolvedValue(true);
  const navigateTo = vi.fn();
  Application.router = { navigateTo } as never;
  expect(await requestMemberPopDialog(context)).toBe(false);
  expect(asked).not.toHaveBeenCalled();
  reader = "7";
  expect(await requestMemberPopDialog(context)).toBe(false);
  expect(await SettingManager.getSettingSet(SettingKey.memberDialogTime, undefined)).toBeUndefined();
  answer.isShowPopWindow = 1;
  asked.mockImplementationOnce(async () => {
    forgetReader("logout");
    return { data: answer } as never;
  });
  expect(await requestMemberPopDialog(context)).toBe(false);
  expect(await Promise.all([requestMemberPopDialog(context), requestMemberPopDialog(context)])).toEqual([true, false]);
  expect(dialog).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(navigateTo).toHaveBeenCalledWith(context, "/my/upgraded/membership"));
  expect(Number(await SettingManager.getSettingSet(SettingKey.memberDialogTime, "0"))).toBeGreaterThan(0);
  expect(await requestMemberPopDialog(context)).toBe(false);
  expect(asked).toHaveBeenCalledTimes(3);
});
