import { expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { DecodeError } from "#core/model/decode.ts";
import { HttpError, type HttpRequest } from "./client.ts";
import { OfflineError, SenderLeftError, StatusError, TimeoutError, UnexpectCodeError } from "./error.ts";
import { buildOnError, defaultOnError } from "./on_error.ts";

const request = { baseUrl: "https://api", path: "/x", query: { keyword: "secret" } } as HttpRequest;
const response = { request, headers: {}, data: {} };
const because = (cause: Error) => new HttpError(request, cause);
const full = because(new UnexpectCodeError(response, -45001, "满了"));
const silent = because(new UnexpectCodeError(response, 7));
const offline = because(new OfflineError(request));
const broken = because(new StatusError({ ...response, status: 502 }));
const unanswered = new TimeoutError("receive");
const late = new StatusError({ ...response, status: 504 });
const left = because(new SenderLeftError());

/** What the reader sees, or what the page's own handler says. */
function outcome(handle: (error: unknown) => void, error: unknown) {
  const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});
  toast.mockClear();
  handle(error);
  return toast.mock.lastCall?.[0];
}

test("the reader hears why every request has failed, but for those of a reader who has left", () => {
  const failures = [full, offline, broken, left];
  expect(failures.map((error) => outcome(defaultOnError, error))).toEqual([
    "满了",
    "网络异常，请检查网络设置",
    "出错了，请稍后重试",
    undefined,
  ]);
  const own = buildOnError({ [-45001]: ({ code }) => Toast.show(`own ${code}`) });
  expect([full, silent, broken].map((error) => outcome(own, error))).toEqual([
    "own -45001",
    "出错了，请稍后重试",
    undefined,
  ]);
});

test("what nobody has answered so that it can be read is not called failed where a second try would count too", async () => {
  const unreadable = new DecodeError("is missing");
  const reported = new Promise((done) => process.once("unhandledRejection", done));
  const causes = [unanswered, late, unreadable, broken.cause, offline.cause];
  const published = causes.map((cause) => new HttpError({ ...request, countsTwice: true }, cause));
  expect([...published, because(unanswered)].map((error) => outcome(defaultOnError, error))).toEqual([
    "未收到回应，可能已发出，请先查看",
    "未收到回应，可能已发出，请先查看",
    "未收到回应，可能已发出，请先查看",
    "出错了，请稍后重试",
    "网络异常，请检查网络设置",
    "出错了，请稍后重试",
  ]);
  expect(await reported).toBe(unreadable);
});

test("a fault is told too, and goes on to be reported", async () => {
  const fault = new TypeError("not of the network");
  const reported = new Promise((done) => process.once("unhandledRejection", done));
  expect(outcome(defaultOnError, fault)).toBe("出错了，请稍后重试");
  expect(await reported).toBe(fault);
});

test("a refusal without a word asks to try later", () => {
  expect(outcome(defaultOnError, silent)).toBe("出错了，请稍后重试");
});

test("errors name the request, but not what the reader has typed", () => {
  expect(String(full.cause)).toBe("UnexpectCodeError: url=https://api/x, code=-45001, msg=满了, isShowMsg=false");
  expect(String(offline.cause)).toBe("OfflineError: url=https://api/x");
});
