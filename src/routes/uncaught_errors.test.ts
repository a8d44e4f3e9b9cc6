import { autorun } from "mobx";
import { expect, test, vi } from "vitest";
import { HttpError, type HttpRequest } from "#core/http/client.ts";
import { OfflineError, UnexpectCodeError } from "#core/http/error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { NoHandlerError } from "#wire/port_link.ts";
import { handleUncaught, watchUncaughtErrors } from "./uncaught_errors.ts";

const host = connectTestHost();
const outcome: string[] = [];
host.handle("app.channel", (method, { exception }) => void outcome.push(`${method} ${exception}`));
vi.spyOn(console, "warn").mockImplementation((line) => outcome.push(line));
vi.spyOn(console, "error").mockImplementation(() => {});
vi.spyOn(Toast, "show").mockImplementation((text) => void outcome.push(`toast ${text}`));

const request = { path: "/x", baseUrl: "https://api", query: {} } as HttpRequest;
const http = (cause: unknown) => new HttpError(request, cause);
const refused = (isShowMsg: boolean) =>
  http(new UnexpectCodeError({ request, headers: {}, data: {} }, 7, "满了", isShowMsg));
const nobody = new HiBridgeResult({ code: -1, data: new NoHandlerError("gone") });

test.each([
  ["a host without a handler", new NoHandlerError("gone"), "velt: NoHandlerError: gone"],
  ["the same within a failed request", http(nobody), expect.stringContaining("velt: HttpError: /x")],
  ["a message for the reader", refused(true), "toast 满了"],
  ["a refusal without one", refused(false), expect.stringContaining("velt: HttpError: /x")],
  ["no network", http(new OfflineError(request)), expect.stringContaining("velt: HttpError: /x")],
  [
    "a call that the host refuses",
    new HiBridgeResult({ code: 7, msg: "no" }),
    "exception.unCatch HiBridgeResult 7: no",
  ],
  ["anything else", new TypeError("x"), "exception.unCatch TypeError: x"],
])("%s", async (_, error, expected) => {
  outcome.length = 0;
  handleUncaught(error);
  await vi.waitFor(() => expect(outcome).toEqual([expected]));
});

test("an error in a reaction of MobX", async () => {
  vi.stubGlobal("addEventListener", () => {});
  watchUncaughtErrors();
  outcome.length = 0;
  autorun(() => {
    throw new TypeError("x");
  });
  await vi.waitFor(() => expect(outcome).toEqual(["exception.unCatch TypeError: x"]));
});
