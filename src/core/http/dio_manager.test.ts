import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { forgetReader } from "#core/user/reader.ts";
import { hostLink } from "#platform/host_port.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { NETWORK_CHANNEL } from "#wire/connectivity.ts";
import { HTTP_CHANNEL, type WireRequest } from "#wire/http.ts";
import { NoHandlerError, SilenceError } from "#wire/port_link.ts";
import { APP_API } from "./addresses.ts";
import type { HttpError } from "./client.ts";
import { DioManager } from "./dio_manager.ts";
import { SenderLeftError, UnknownReaderError } from "./error.ts";
import { service } from "./service.ts";

const API = "https://preappapi.velt.example";
const host = connectTestHost();

/** One that is undefined is a question that the host does not know. */
let values: Record<string, string | null | undefined>;
let sent: WireRequest[];
let answer: (request: WireRequest) => { status?: number; headers?: [string, string][]; body?: string } | Promise<never>;

host.handle("zq_data", (method) => {
  if (!(method in values)) throw new Error(`no ${method}`);
  if (values[method] === undefined) throw new NoHandlerError(method);
  return values[method];
});
let userAgent: string | null;
host.handle("com.kostra.hibridge", () => ({ code: 0, data: userAgent }));
host.handle(HTTP_CHANNEL, async (_method, request: WireRequest) => {
  sent.push(request);
  const { status = 200, headers = [], body = '{"code":0}' } = await answer(request);
  return { status, headers, body: new TextEncoder().encode(body).buffer };
});

let manager: DioManager;
const get = (path = "/x") => manager.client.send({ path });
const causeOf = (request: Promise<unknown>) =>
  request.then(
    () => "no failure",
    ({ cause }: HttpError) => cause,
  );

beforeEach(() => {
  manager = new DioManager();
  sent = [];
  answer = () => ({});
  userAgent = "agent";
  values = {
    ...{ getBaseUrl: API, getDeviceInfo: "phone", getUserInfo: "lin", getDeviceReportInfo: "{}" },
    ...{ getKtguid: "7", getKtkey: "key", getAppId: "zq", getAreaId: "1", getChannel: "" },
  };
});

test("describes phone and reader to the service, anew for each request", async () => {
  await manager.client.send({
    method: "POST",
    path: "/x",
    body: { 名: 1n },
    timeouts: { connect: 0, send: 0, receive: 9 },
  });
  expect(sent[0]).toMatchObject({
    method: "POST",
    url: `${API}/x`,
    headers: {
      "content-type": "application/json; charset=utf-8",
      deviceInfo: "phone",
      userinfo: "lin",
      cookie: "ktguid=7; ktkey=key; appId=zq; areaId=1; userInfo=lin",
    },
    timeouts: { connect: 20_000, send: 20_000, receive: 9 },
  });
  expect(new TextDecoder().decode(sent[0]!.body)).toBe('{"名":1}');

  values = { ...values, getBaseUrl: "", getKtguid: "0", getKtkey: null };
  await get();
  expect(sent[1]).toMatchObject({
    url: `${APP_API}/x`,
    headers: { cookie: "ktguid=0; appId=zq; areaId=1; userInfo=lin" },
  });
});

test("the reader's cookies go to the service's own hosts alone: elsewhere are only guests, and the console says so once", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  values = { ...values, getBaseUrl: "http://127.0.0.1:5173" };
  expect(await causeOf(get())).toBeInstanceOf(UnknownReaderError);
  values.getKtguid = "0";
  await get();
  expect(sent.map(({ headers }) => headers.cookie)).toEqual([undefined]);
  const line = "http://127.0.0.1:5173 is none of the service's own hosts";
  expect(warn.mock.calls).toEqual([[expect.stringMatching(line)], [expect.stringMatching(`no request.*${line}`)]]);
  values.getBaseUrl = "api.velt.example";
  expect(await causeOf(get())).toBeInstanceOf(TypeError);
  expect(warn).toHaveBeenLastCalledWith(expect.stringContaining("getBaseUrl"));
});

test("keeps the cookies that an answer sets", async () => {
  answer = () => ({
    headers: [
      ["Set-Cookie", "a=1; Path=/"],
      ["set-cookie", "b=2; Path=/other"],
    ],
  });
  await get();
  answer = () => ({ headers: [["set-cookie", "nonsense"]] });
  expect(await causeOf(get())).toBeInstanceOf(TypeError);
  expect(sent[1]!.headers.cookie).toMatch(/; a=1$/);
});

test("cookies go with the reader, and none takes the place of the host's", async () => {
  const setting = (...cookies: string[]) => ({
    headers: cookies.map((cookie): [string, string] => ["set-cookie", `${cookie}; Domain=velt.example; Path=/`]),
  });
  answer = () => setting("session=of the first", "ktkey=renewed");
  await get();
  answer = () => {
    forgetReader(); // before this answer has arrived
    return setting("session=of the first");
  };
  await get();
  answer = () => ({});
  await get();
  const ofFirst = expect.stringMatching(/ktkey=key;(?!.*renewed).*session=of the first/);
  const ofNext = expect.not.stringContaining("session");
  expect(sent.slice(1).map(({ headers }) => headers.cookie)).toEqual([ofFirst, ofNext]);
});

test("names the field of an app's answer that can't be read", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  for (const headers of [{ "x-a": "1" }, [{ name: "x-a", value: "1" }]]) {
    answer = () => ({ headers: headers as any });
    expect(await causeOf(get())).toBeInstanceOf(TypeError);
    expect(warn).toHaveBeenLastCalledWith(expect.stringContaining("http send: headers must be a list"));
    warn.mockClear();
  }
  warn.mockRestore();
});

test("sends no letter that a header can't hold: it would fail the request. The service then describes the reader", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  values = { ...values, getDeviceInfo: "红米;13", getUserInfo: '{"nick":"林小满"}' };
  userAgent = "墨柚/8";
  answer = () => ({ body: '{"code":0,"data":{"userInfoString":"from the service"}}' });
  await get();
  const [report, request] = sent.map(({ headers }) => headers);
  expect(Object.keys(report!)).not.toContain("User-Agent");
  expect(request).toEqual({ userinfo: "from the service", cookie: "ktguid=7; ktkey=key; appId=zq; areaId=1" });
  for (const named of ['"deviceInfo"', '"User-Agent"', "userInfo"])
    expect(warn).toHaveBeenCalledWith(expect.stringContaining(`${named} is not sent`));
  warn.mockRestore();
});

test("fails without a network before anything is sent", async () => {
  await host.call(NETWORK_CHANNEL, "change", "none");
  expect(await causeOf(get())).toMatchObject({ name: "OfflineError", requestOptions: { path: "/x", headers: {} } });
  await host.call(NETWORK_CHANNEL, "change", "mobile");
  await get();
  expect(sent).toHaveLength(1);
});

describe("where the host does not describe the reader", () => {
  const report = '{"code":0,"data":{"userInfoString":"from the service"}}';
  beforeEach(() => {
    values.getUserInfo = "";
  });

  test("one device report serves all requests until the next log-in", async () => {
    answer = ({ url }) => (url.includes("reportDevice") ? { body: report } : {});
    await Promise.all([get(), get(), get()]);
    expect(sent.map(({ url, headers }) => [url.slice(API.length), headers.userinfo])).toEqual([
      ["/api/v1/statistic/reportDevice", undefined],
      ...Array(3).fill(["/x", "from the service"]),
    ]);
    await get();
    manager.reportDevice.resetDeviceInfo();
    userAgent = null;
    await get();
    const reports = sent.filter(({ url }) => url.includes("reportDevice"));
    expect(reports.map(({ headers }) => headers["User-Agent"])).toEqual(["agent", ""]);
  });

  test("a failed report fails all who wait for it, and the next one tries again", async () => {
    answer = () => ({ body: '{"code":0,"data":{"welfareStage":"1"}}' });
    const waiting = [manager.reportDevice.postDeviceInfo(), manager.reportDevice.postDeviceInfo()];
    const outcomes = await Promise.allSettled(waiting);
    expect(outcomes.map((outcome) => outcome.status === "rejected" && outcome.reason.message)).toEqual(
      Array(2).fill("/api/v1/statistic/reportDevice .data.welfareStage must be an integer, but is a text"),
    );
    answer = () => ({ body: report });
    expect((await manager.reportDevice.postDeviceInfo()).data.userInfoString).toBe("from the service");
  });

  test("a log-out under way: its waiters are answered, its result is not kept", async () => {
    answer = () => ({ body: report });
    const before = manager.reportDevice.postDeviceInfo();
    manager.reportDevice.resetDeviceInfo();
    expect((await before).code).toBe(0);
    await manager.reportDevice.postDeviceInfo();
    expect(sent).toHaveLength(2);
  });
});

test.each<[string, object | undefined]>([
  ['{"code":0,"id":12345678901234567890}', undefined],
  ['{"data":[]}', undefined],
  ['{"code":0,"msg":5}', undefined],
  ['{"msg":5}', undefined],
  ['{"code":-45001,"msg":"满了","isShowMsg":true}', { code: -45001, msg: "满了", isShowMsg: true }],
  ['{"code":7,"isShowMsg":1}', { code: 7, msg: undefined, isShowMsg: false }],
  ['{"code":"7"}', { name: "DecodeError" }],
  ...["[]", "", "<html>", '{"code":0', "3"].map((body): [string, object] => [
    body,
    { code: -1, msg: "请求响应异常", isShowMsg: false },
  ]),
])("the answer %s", async (body, cause) => {
  answer = () => ({ body });
  const request = get();
  if (cause) expect(await causeOf(request)).toMatchObject(cause);
  else expect((await request).status).toBe(200);
});

test.each([
  ["a redirect", () => ({ status: 302 }), { name: "StatusError", message: "status 302" }],
  ["a time-out", () => Promise.reject({ code: "connect" }), { name: "TimeoutError", phase: "connect" }],
  ["a lost connection", () => Promise.reject(new Error("reset")), { name: "CallError", message: "reset" }],
])("%s fails the request", async (_, reply, cause) => {
  answer = reply;
  expect(await causeOf(get())).toMatchObject(cause);
});

describe("a host that fails", () => {
  const uncaught: string[] = [];
  const listeners = process.listeners("unhandledRejection");
  beforeEach(() => {
    uncaught.length = 0;
    process.removeAllListeners("unhandledRejection");
    process.on("unhandledRejection", (error: Error) => uncaught.push(error.message));
  });
  afterEach(() => {
    process.removeAllListeners("unhandledRejection");
    for (const listener of listeners) process.on("unhandledRejection", listener);
  });
  const without = (...names: string[]) =>
    Object.fromEntries(Object.entries(values).filter(([name]) => !names.includes(name)));

  test("costs a request only what it can do without, and is not hushed up", async () => {
    vi.spyOn(console, "warn").mockReturnValue();
    values = { ...without("getDeviceInfo", "getAreaId"), getUserInfo: '{"name":"lin","age":3}' };
    await get();
    expect(sent[0]!.headers).toMatchObject({ userinfo: values.getUserInfo, cookie: "ktguid=7; ktkey=key; appId=zq" });
    await new Promise((done) => setTimeout(done));
    expect(uncaught).toEqual(["no getDeviceInfo", "no getAreaId"]);
  });

  test("is asked again while it is silent, as when it starts slowly: its reader's request waits", async () => {
    const call = vi.spyOn(hostLink, "call");
    for (const asked of ["baseUrl", "ktguid"]) call.mockRejectedValueOnce(new SilenceError(asked));
    await get();
    expect(sent[0]).toMatchObject({ url: `${API}/x`, headers: { cookie: expect.stringContaining("ktguid=7") } });
  });

  test("has no reader's request go out as a guest's, nor to another service", async () => {
    const all = values;
    for (const name of ["getBaseUrl", "getKtguid", "getKtkey"]) {
      values = without(name);
      expect(await causeOf(get())).toBeInstanceOf(UnknownReaderError);
      values = all;
    }
    for (const getKtkey of ["a;b", null]) {
      values = { ...all, getKtkey };
      expect(await causeOf(get())).toBeInstanceOf(UnknownReaderError);
    }
    expect(sent).toEqual([]);
    values = { ...without("getKtkey"), getKtguid: "0" }; // a guest, by the host's own word
    await get();
    for (const nothing of [undefined, null]) {
      values = { ...all, getKtguid: nothing, getKtkey: nothing, getBaseUrl: nothing }; // in an app without readers everybody is a guest
      await get();
    }
    values = {};
    await manager.client.send({ path: "/x", isForAnybody: true });
    expect(sent.map(({ url }) => url)).toEqual([`${API}/x`, ...Array(3).fill(`${APP_API}/x`)]);
  });
});

describe("an action", () => {
  const act = (options = {}) => {
    const { post, claim } = service(manager.client, { baseUrl: API });
    return {
      post: () => post("/buy", ResponseDataBaseModel, {}, options),
      claim: () => claim("/reward", ResponseDataBaseModel),
    };
  };

  test("is not sent when somebody else reads by then, a GET that pays out neither", async () => {
    for (const send of [act().post, act().claim]) {
      const sending = causeOf(send());
      forgetReader();
      expect(await sending).toBeInstanceOf(SenderLeftError);
    }
    await get();
    values.getKtguid = "8"; // the host is ahead of its event
    expect(await causeOf(act().post())).toBeInstanceOf(SenderLeftError);
    await act().post(); // and this is the new reader's own
    expect(sent).toHaveLength(2);
  });

  test("is answered to its reader alone, also when it fails, unless what they wrote is to be marked as sent", async () => {
    answer = () => {
      forgetReader();
      return {};
    };
    expect(await causeOf(act().post())).toBeInstanceOf(SenderLeftError);
    expect(await act({ outlivesSender: true }).post()).toMatchObject({ code: 0 });
    answer = () => {
      forgetReader();
      return { status: 500 };
    };
    expect(await causeOf(act().post())).toBeInstanceOf(SenderLeftError);
  });
});
