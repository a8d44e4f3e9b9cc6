import { expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { HttpError, type HttpRequest } from "./client.ts";
import { OfflineError, StatusError, UnexpectCodeError } from "./error.ts";
import { buildOnError, defaultOnError, toastOnError } from "./on_error.ts";

const request = { baseUrl: "https://api", path: "/x", query: { keyword: "secret" } } as HttpRequest;
const response = { request, headers: {}, data: {} };
const because = (cause: Error) => new HttpError(request, cause);
const full = because(new UnexpectCodeError(response, -45001, "满了"));
const silent = because(new UnexpectCodeError(response, 7));
const offline = because(new OfflineError(request));
const broken = because(new StatusError({ ...response, status: 502 }));
const other = new TypeError("not of the network");

/** What the reader sees, what the page's own handler takes, or what is thrown on. */
function outcome(handle: (error: unknown) => void, error: unknown) {
  const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});
  toast.mockClear();
  try {
    handle(error);
    return toast.mock.lastCall?.[0];
  } catch (thrown) {
    return thrown === error ? "thrown on" : thrown;
  }
}

test.each<[string, (error: unknown) => void, unknown[]]>([
  ["defaultOnError", defaultOnError, ["满了", "网络异常，请检查网络设置", "thrown on", "thrown on"]],
  ["toastOnError", toastOnError, ["满了", "网络异常，请检查网络设置", "出错了，请稍后重试", "thrown on"]],
  [
    "handlers for some codes",
    buildOnError({ [-45001]: ({ code }) => Toast.show(`own ${code}`) }),
    ["own -45001", "网络异常，请检查网络设置", "thrown on", "thrown on"],
  ],
  [
    "handlers for other codes",
    buildOnError({ 1: () => {} }),
    ["thrown on", "网络异常，请检查网络设置", "thrown on", "thrown on"],
  ],
])("%s", (_, handle, outcomes) => {
  expect([full, offline, broken, other].map((error) => outcome(handle, error))).toEqual(outcomes);
});

test("a refusal without a word asks to try later", () => {
  expect(outcome(defaultOnError, silent)).toBe("出错了，请稍后重试");
});

test("errors name the request, but not what the reader has typed", () => {
  expect(String(full.cause)).toBe("UnexpectCodeError: url=https://api/x, code=-45001, msg=满了, isShowMsg=false");
  expect(String(offline.cause)).toBe("OfflineError: url=https://api/x");
});
