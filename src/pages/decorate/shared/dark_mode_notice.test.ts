/*
 * Runs `checkDarkMode` with the app's answers and the reader's choice given by each row, and
 * compares the requests the app got and whether to go on. A row whose look is the present one ends
 * before any request.
 */
import { expect, test, vi } from "vitest";
import { Modal } from "#core/modal/modal.tsx";
import { connectTestHost } from "#platform/test_host.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { checkDarkMode } from "./dark_mode_notice.ts";

const context = {} as PageContext;
const ask = vi.spyOn(Modal, "alert");

// The module wears the day look.
test.each([
  { name: "the present look needs nothing", isDark: false, asked: [], goesOn: true },
  { name: "the phone isn't followed", status: 0, asked: ["status"], goesOn: true },
  { name: "the reader agrees", status: 1, answer: true, asked: ["status", "unfollow"], goesOn: true },
  { name: "the reader declines", status: 1, answer: false, asked: ["status"], goesOn: false },
  { name: "the reader taps beside it", status: 1, asked: ["status"], goesOn: false },
  { name: "the app can't say", status: "?", isWorn: true, asked: ["status"], goesOn: true },
  { name: "a night theme comes first", status: 0, isWorn: true, asked: ["status", "last", "use"], goesOn: true },
  { name: "which the app lacks", status: 0, isWorn: true, code: -1, asked: ["status", "last", "use"], goesOn: false },
])("something for the night: $name", async ({ isDark = true, status, answer, isWorn, code = 0, asked, goesOn }) => {
  const paths: string[] = [];
  connectTestHost().handle("com.kostra.hibridge", (_method, { url }) => {
    // Drops the query and keeps the last part: "a/b/last?x=1" becomes "last".
    const path = url.split("?")[0].split("/").at(-1);
    paths.push(path);
    // The row's code goes to "use" alone, so -1 makes `wearLast` fail after the status and the
    // last theme were read.
    return { code: path === "use" ? code : 0, data: { status, id: "7/8" } };
  });
  // Undefined, in rows without an answer, is what a tap beside the dialog gives; it counts as
  // declining.
  ask.mockResolvedValue(answer);
  // When the status can't be read the result is true at once, so `isWorn` leads to no further
  // request there.
  expect(await checkDarkMode(context, isDark, { isWorn })).toBe(goesOn);
  await expect.poll(() => paths).toEqual(asked); // nobody waits for the answer to "unfollow"
});
