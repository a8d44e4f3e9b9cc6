/*
 * Starts putting on a frame twice at once while the service refuses the request. It checks that
 * the second attempt is turned away without a request, and that the refusal shows its message and
 * raises the wardrobe's version.
 */
import { expect, test, vi } from "vitest";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { connectTestHost } from "#platform/test_host.ts";
import { Pendant } from "./decorations.ts";
import { wardrobe } from "./wardrobe.ts";
import { isChanging, wear } from "./worn.ts";

test("nothing else is put on meanwhile, and a refusal has the lists say anew what can be", async () => {
  connectTestHost().handle("app.channel", () => true);
  const said = vi.spyOn(Toast, "show").mockImplementation(() => {});
  const request = { baseUrl: "", path: "/use", query: {} } as never;
  const refusal = new HttpError(request, new UnexpectCodeError({ request } as never, -1, "已过期"));
  const send = vi.spyOn(dioManager.client, "send").mockRejectedValueOnce(refusal);
  const { version } = wardrobe;
  const frame = Pendant.fromJson({ id: "7" });
  // Not awaited, so that this change is still running when the next one is tried.
  const first = wear("pendant", frame);
  // Evaluated from left to right: `isChanging` is read before anything is awaited, then the second
  // attempt gives false for being too late, and the first for being refused.
  expect([isChanging(), await wear("pendant", frame), await first]).toEqual([true, false, false]);
  expect([send.mock.calls.length, said.mock.lastCall?.[0], isChanging()]).toEqual([1, "已过期", false]);
  expect(wardrobe.version).toBeGreaterThan(version);
});
