// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { beforeEach, expect, test, vi } from "vitest";
import { type Adapter, HttpClient, HttpError } from "#core/http/client.ts";
import { TimeoutError } from "#core/http/error.ts";
import { hostLink } from "#platform/host_port.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { NavigatorView } from "#toolkit/navigator_view.tsx";
import { monitorInterceptor } from "./monitor_interceptor.ts";
import { MonitorNavigatorObserver } from "./monitor_navigator_observer.ts";
import { toMonitorPage, useMonitorPage } from "./monitor_page.tsx";

const host = connectTestHost();
let records: object[];
host.handle("com.kostra.hibridge", (_method, { url }) => {
  const parameters = new URL(url, "http://host").searchParams;
  records.push({ type: parameters.get("dataType"), ...JSON.parse(parameters.get("content")!) });
  return { code: 5 };
});

const navigator = new Navigator({}, [new MonitorNavigatorObserver()]);
const open = (name: string, content: React.ReactNode = null) => void navigator.push({ name, look: "plain", content });
const START = 1_800_000_000_000;

beforeEach(() => {
  records = [];
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  vi.useFakeTimers({ toFake: ["Date"], now: START });
  MonitorNavigatorObserver.stack.splice(0);
});

test("knows the page opened last, without the key in its address", () => {
  const names = [MonitorNavigatorObserver.currentPage];
  const note = (act: () => unknown) => {
    act();
    names.push(MonitorNavigatorObserver.currentPage);
  };
  note(() => open("/a?privatekey=secret&x=1"));
  note(() => open("/_main?url=%2Fa%3FprivateKey%3Dsecret%26x%3D1"));
  note(() => navigator.replace({ name: "/c", content: null }));
  note(() => navigator.goBack());
  note(() => navigator.end());
  expect(names).toEqual([
    "noPageName",
    "/a?privatekey=&x=1",
    "/_main?url=%2Fa%3FprivateKey%3D%26x%3D1",
    "/c",
    "/a?privatekey=&x=1",
    "noPageName",
  ]);
  const closed = new Navigator({}, [new MonitorNavigatorObserver()]);
  void closed.push({ name: "/closed", content: null });
  open("/d");
  closed.end();
  navigator.end();
  expect(MonitorNavigatorObserver.stack).toEqual([]);
});

test("a page tells once how long its first showing took, unless nobody waits that long", async () => {
  const Page = () => {
    const page = useMonitorPage()!;
    return <button type="button" onClick={() => page.report(false, { isLocalCache: true })} />;
  };
  const root = createRoot(document.body);
  await act(async () => root.render(<NavigatorView navigator={navigator} />));
  await act(async () => open("/quick", toMonitorPage(<Page />)));
  await act(async () => open("/slow", toMonitorPage(<Page />)));
  const [quick, slow] = document.querySelectorAll("button");
  vi.setSystemTime(START + 800);
  quick!.click();
  quick!.click();
  vi.setSystemTime(START + 20_001);
  slow!.click();
  vi.setSystemTime(START + 900);
  slow!.click();
  await act(async () => root.unmount());
  await vi.waitFor(() => expect(records).toHaveLength(1));
  expect(records[0]).toEqual({
    type: "1",
    fullName: "/quick",
    pageName: "/quick",
    isLocalCache: true,
    isNetworkConnect: false,
    netType: "wifi",
    showState: false,
    startTime: START,
    time: 800,
  });
});

const sizeOf = (text: string) => new TextEncoder().encode(text).length;
const answering =
  (data: unknown): Adapter =>
  async (request) => {
    vi.setSystemTime(START + 30);
    return { request, status: 200, headers: {}, data };
  };
const failing =
  (cause: Error): Adapter =>
  async (request) => {
    throw new HttpError(request, cause);
  };

test.each<[string, Adapter, object | undefined]>([
  [
    "a map",
    answering({ code: -3, msg: "好a", list: [1, {}] }),
    { code: 200, buCode: -3, responseSize: sizeOf("{code: -3, msg: 好a, list: [1, {}]}") },
  ],
  ["a text", answering("<html>"), { code: 200 }],
  ["a code of another kind", answering({ code: "0" }), undefined],
  ["a connection that takes too long", failing(new TimeoutError("connect")), { code: 9991, costTime: 0 }],
  ["an answer that takes too long", failing(new TimeoutError("receive")), undefined],
])("a request ends with %s", async (_, adapter, record) => {
  open("/a");
  const client = new HttpClient(adapter, [monitorInterceptor]);
  await client.send({ baseUrl: "http://x", path: "/api?q=1", query: { b: "?" } }).catch(() => {});
  await hostLink.call("com.kostra.hibridge", "invoke", { url: "/end?content={}" });
  expect(records).toEqual([
    ...(record
      ? [
          {
            ...{ type: "2", startPage: "/a", startTime: START, uri: "http://x/api", query: "q=1&b=%3F", costTime: 30 },
            ...{ netType: "wifi", requestSize: 0, ...record },
          },
        ]
      : []),
    { type: null },
  ]);
});
