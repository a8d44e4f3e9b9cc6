/*
 * Puts the service behind a real HTTP server and asks it with fetch, so that headers, statuses and
 * broken connections are checked as a client meets them. A failure ordered through /dev/failure
 * outlasts the request that ordered it and the tests share one service, so each test begins with
 * the orders withdrawn. The last test needs no server and calls the JSON functions directly.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import { readJson, writeJson } from "./json.ts";
import { service } from "./service.ts";

const PATH = "/api/v1/statistic/reportDevice";
const server = createServer((request, answer) => void service(request, answer));
let host = "";
const ask = (path: string, method = "GET", body?: unknown, cookie = "") =>
  fetch(host + path, {
    method,
    headers: { cookie, "content-type": "application/json" },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
const fail = (path: string, kind: string) => ask("/dev/failure", "POST", { path, kind });

beforeAll(async () => {
  // Port 0 lets the system pick a free one. It is known only once the server listens, so `host`
  // has to wait for that.
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
  host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
beforeEach(() => ask("/dev/failure", "DELETE"));
afterAll(() => void server.close());

test("answers in an envelope, knows the user by the cookie, and remembers the request", async () => {
  const answer = await ask(PATH, "POST", {}, "appId=1; ktguid=10001");
  expect(answer.headers.get("access-control-allow-origin")).toBe("*");
  expect(await answer.json()).toMatchObject({ code: 0, data: { userInfoString: "service-10001" } });
  const { data } = await (await ask("/dev/requests")).json();
  // The question to /dev/requests is not itself remembered, so the last entry is still the POST.
  expect(data.at(-1)).toMatchObject({ method: "POST", url: PATH, status: 200, cookies: { ktguid: "10001" } });
  expect((await ask("/api/v9/nothing")).status).toBe(404);
});

test("fails as it is told, until it is told to stop", async () => {
  await fail("/api/v1/statistic", "code");
  expect(await (await ask(PATH, "POST", {})).json()).toMatchObject({ code: 1001, data: null });
  await fail("/api/v1/statistic", "status");
  expect((await ask(PATH, "POST", {})).status).toBe(500);
  await fail("/api/v1/statistic", "garbage");
  expect(await (await ask(PATH, "POST", {})).text()).toContain("<html>");
  await fail("/api/v1/statistic", "offline");
  // The connection is cut without a status, which fetch reports by rejecting.
  await expect(ask(PATH, "POST", {})).rejects.toThrow();
  expect(await (await fail("/", "no such kind")).json()).toMatchObject({ code: 400 });
  await ask("/dev/failure", "DELETE");
  expect((await ask(PATH, "POST", {})).status).toBe(200);
});

test("keeps every digit of long ids", () => {
  // The id has 18 digits, while a number is exact only up to 9007199254740991, which has 16. So it
  // is read as text, and the fraction is merely rounded.
  const json = '{"id":123456789012345678,"text":"a \\" 123456789012345678","part":0.1234567890123456789}';
  expect(readJson(json)).toEqual({
    id: "123456789012345678",
    text: 'a " 123456789012345678',
    part: 0.12345678901234568,
  });
  expect(writeJson({ id: 123456789012345678n, logo: "/pictures/a" }, "http://here")).toBe(
    '{"id":123456789012345678,"logo":"http://here/pictures/a"}',
  );
});
