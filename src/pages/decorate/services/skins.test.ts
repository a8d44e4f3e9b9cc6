/*
 * Runs `wearSkin` against an app that answers by the last word of the requested path, and checks
 * which requests it got, the last toast, what the wardrobe says is worn and that the progress has
 * ended. Each row changes one thing: the status, a failing request, or something that happens
 * during the download. The wardrobe and the package are shared by the rows, so the worn id is set
 * back before each.
 */
import { expect, test, vi } from "vitest";
import { dioManager } from "#core/http/dio_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { forgetReader } from "#core/user/reader.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { appLook } from "./app_look.ts";
import { Theme } from "./decorations.ts";
import { packageOf } from "./packages.ts";
import { wearSkin } from "./skins.ts";
import { wardrobe } from "./wardrobe.ts";

const said = vi.spyOn(Toast, "show").mockImplementation(() => {});
// Requests to the service fail in every row, so the successful ones also show that wearing a theme
// doesn't depend on the service hearing of it.
vi.spyOn(dioManager.client, "send").mockRejectedValue(new Error("the service knows nothing of it"));
/**
 * The slash in the id has to arrive as `a%2Fb`; otherwise the pattern below doesn't match and the
 * handler throws.
 */
const item = Theme.fromJson({ id: "a/b", downloadUrl: "http://x/y", updateTime: 5 });

test.each([
  { name: "what the app has is put on", status: 2, asked: ["status", "use"], toast: "使用成功" },
  { name: "another one is downloaded first", status: 0, asked: ["status", "download", "use"], toast: "使用成功" },
  { name: "its reader leaves meanwhile", status: 0, meanwhile: forgetReader, asked: ["status", "download"] },
  { name: "they choose another", status: 0, meanwhile: () => appLook.choose("theme"), asked: ["status", "download"] },
  { name: "nothing is to be done", status: 1, asked: ["status"] },
  { name: "the app says why not", status: 0, fails: "download", msg: "空间不足", toast: "空间不足" },
  { name: "the app is silent about it", status: 2, fails: "use", toast: "使用失败，请稍后再试" },
  { name: "its answer can't be read", status: "?", toast: "获取状态失败，请稍后再试" },
])("$name", async ({ status, fails, meanwhile, msg, asked, toast }) => {
  const paths: string[] = [];
  connectTestHost().handle("com.kostra.hibridge", (_method, { url }) => {
    const [, path] = /^\/decorate\/theme\/a%2Fb\/(\w+)/.exec(url)!;
    paths.push(path!);
    // Runs while `wearSkin` still waits for the download, so `isPresent` or `isWanted` is false
    // once it is done, and "use" is not asked.
    if (path === "download") meanwhile?.();
    return { code: path === fails ? 9 : 0, msg, data: { status } };
  });
  wardrobe.wear("theme", "");
  // Without this, a row that expects no toast would see the one of the row before.
  said.mockClear();
  await wearSkin("theme", item);
  if (asked) expect(paths).toEqual(asked);
  expect(said.mock.lastCall?.[0]).toBe(toast);
  expect(wardrobe.wornId("theme")).toBe(toast === "使用成功" ? "a/b" : "");
  expect(packageOf("theme", item.id).progress.isRunning).toBe(false);
});
