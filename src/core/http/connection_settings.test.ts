import "fake-indexeddb/auto";
import { beforeEach, expect, test } from "vitest";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { presentReader } from "#core/user/reader.ts";
import { device } from "#platform/device.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { type Adapter, HttpClient, type HttpError, type HttpRequest } from "./client.ts";
import { configDebugProxy, configSSLCrashPrevention } from "./connection_settings.ts";
import { SenderLeftError } from "./error.ts";

const host = connectTestHost();

let asked: URL[];
let data: unknown;
host.handle("com.kostra.hibridge", (_method, { url }) => {
  asked.push(new URL(url, "https://host"));
  return url === "/native/SSLCrash" ? { code: 0, data: true } : { code: 0, data };
});

const direct: Adapter = async (request) => ({ request, status: 200, headers: {}, data: "direct" });
beforeEach(() => {
  asked = [];
  device.isAndroid = true;
});

test("on Android the host may take over every request", async () => {
  const client = new HttpClient(direct);
  await configSSLCrashPrevention(client);
  const send = (body?: unknown, options?: Partial<HttpRequest>) =>
    client.send({ method: "POST", baseUrl: "https://api", path: "/x", query: { a: "1&2" }, body, ...options }).then(
      (answer) => answer.data,
      (error: HttpError) => error.cause,
    );
  data = '{"code":0,"data":12345678901234567890}';
  expect(await send({ 名: "好" })).toEqual({ code: 0, data: "12345678901234567890" });
  const { url, method, data: body } = Object.fromEntries(asked[1]!.searchParams);
  expect([url, method]).toEqual(["https://api/x?a=1%262", "POST"]);
  expect(Buffer.from(body!, "base64").toString()).toBe('{"名":"好"}');
  await send();
  expect(asked[2]!.searchParams.get("data")).toBe(btoa("{}"));
  expect(await send({}, { sender: presentReader() - 1 })).toBeInstanceOf(SenderLeftError);

  data = '{"code":7,"msg":"no"}';
  expect(await send()).toMatchObject({ name: "UnexpectCodeError", code: 7 });
  data = '{"status":500}';
  expect(await send({}, { countsTwice: true })).toBeInstanceOf(TypeError); // it is no success, and nobody knows
  data = "<html>";
  expect(await send()).toMatchObject({ code: -1 });
  expect(await send(new FormData())).toBeInstanceOf(TypeError);
});

test("on iOS the host is not asked", async () => {
  device.isAndroid = false;
  const client = new HttpClient(direct);
  await configSSLCrashPrevention(client);
  expect([asked.length, client.steps.length]).toEqual([0, 0]);
});

test("a developer's capture proxy takes the requests from the next start on, in an app for engineers alone", async () => {
  const proxies: unknown[] = [];
  host.handle("http", (_method, { proxy }) => {
    proxies.push(proxy);
    return { status: 200, headers: [], body: new ArrayBuffer() };
  });
  const box = await HiveManager.debugBox;
  const start = async () => {
    const client = new HttpClient(direct);
    await configDebugProxy(client);
    return client.send({ path: "https://api/x" });
  };
  data = true; // such an app
  expect((await start()).data).toBe("direct");
  await box.put("isProxyOpen", true);
  data = null;
  expect((await start()).data).toBe("direct");
  data = true;
  await start();
  await box.put("proxy", "10.0.0.2:9999");
  await start();
  expect(proxies).toEqual(["0.0.0.0:8888", "10.0.0.2:9999"]);
});
