/*
 * Tests the gateway over real HTTP between small servers on the loopback address. One server
 * echoes what reached it, one answers as a capture proxy, and one runs the gateway itself. The
 * helper `ask` packs a request, posts it to the gateway and unpacks the reply, so a test sees both
 * the gateway's status and the service's. The servers start while the file loads, before the first
 * test, and are closed after the last.
 */
import { createServer, type RequestListener, request } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, expect, test } from "vitest";
import { pack, unpack } from "../packet.ts";
import { gateway } from "./gateway.ts";

const servers: ReturnType<typeof createServer>[] = [];
afterAll(() => servers.forEach((server) => void server.close()));

async function listen(listener: RequestListener) {
  const server = createServer(listener);
  servers.push(server);
  // Port 0 lets the system pick a free port. The address is known only once the server listens,
  // hence the wait before reading it.
  await new Promise<void>((done) => void server.listen(0, "127.0.0.1", done));
  return `127.0.0.1:${(server.address() as AddressInfo).port}`;
}

const service = await listen(async (asked, answer) => {
  // Leaves the request open without an answer, so that the receive phase runs out.
  if (asked.url === "/silent") return;
  // Points to a port where a connection should fail: a gateway that followed the redirect would
  // report an error instead of 302.
  if (asked.url === "/moved") return answer.writeHead(302, { location: "http://127.0.0.1:1/" }).end();
  const body = Buffer.concat(await asked.toArray()).toString();
  const { cookie, "user-agent": agent, host } = asked.headers;
  // Gives back what arrived, so the tests can check the headers and the body after their way
  // through the gateway.
  answer.writeHead(201, { "set-cookie": ["a=1", "b=2"] }).end(JSON.stringify([asked.url, cookie, agent, host, body]));
});
const capture = await listen((asked, answer) => void answer.end(`captured ${asked.url}`));
const nobody = "127.0.0.1:1";

/**
 * The gateway's settings need the server's own address, which exists only after listening. The
 * listener reads this variable at each request, so it may be filled in afterwards.
 */
let sendOn: ReturnType<typeof gateway>;
const own = await listen((asked, answer) => void sendOn(asked, answer));
sendOn = gateway({
  own: [`http://${own}`],
  targets: { "https://api.example": `http://${service}` },
  proxies: [capture, nobody],
});

/**
 * Milliseconds for each phase. Receiving gets just 100, which keeps the test of the silent service
 * short.
 */
const timeouts = { connect: 1000, send: 1000, receive: 100 };

/** Asks as the host's page does, except for what `caller` says otherwise. */
async function ask(head: object, caller: { method?: string; headers?: Record<string, string> } = {}) {
  // The merged headers are spread last: a caller who names only `host` keeps the usual origin,
  // while one who names `origin` replaces it.
  const parts = await new Promise<{ status?: number; parts: Buffer[] }>((done, fail) => {
    const headers = { origin: `http://${own}`, ...caller.headers };
    request(`http://${own}/gateway`, { method: "POST", agent: false, ...caller, headers }, async (answer) =>
      done({ status: answer.statusCode, parts: await answer.toArray() }),
    )
      .on("error", fail)
      .end(
        pack({ method: "POST", url: "https://api.example/x?y=1", headers: {}, timeouts, ...head }, Buffer.from("好")),
      );
  });
  // Copying into a new array gives a buffer of exactly these bytes; a Buffer may be a view into a
  // larger one.
  const { head: found, bytes } = unpack(new Uint8Array(Buffer.concat(parts.parts)).buffer);
  // `status` is the service's answer from within the packet, `gateway` the HTTP status around it.
  // A refusal has only the latter, with a `code`.
  return { ...found, gateway: parts.status, body: new TextDecoder().decode(bytes) };
}

test("passes on and gives back what a page may not set or read", async () => {
  const { status, headers, body } = await ask({ headers: { cookie: "k=1", "User-Agent": "velt" } });
  expect(status).toBe(201);
  expect(headers.filter(([name]: string[]) => name === "set-cookie")).toEqual([
    ["set-cookie", "a=1"],
    ["set-cookie", "b=2"],
  ]);
  // The host that arrives is the service's own address, not "api.example", because the request is
  // addressed anew to its target.
  expect(JSON.parse(body)).toEqual(["/x?y=1", "k=1", "velt", service, "好"]);
});

test.each<[string, Parameters<typeof ask>]>([
  ["another site's page", [{}, { headers: { origin: "https://evil.example" } }]],
  ["a page without an origin", [{}, { headers: { origin: "null" } }]],
  ["a name made to lead here", [{}, { headers: { origin: "http://evil.example", host: "evil.example" } }]],
  ["a GET", [{}, { method: "GET" }]],
  ["another address", [{ url: `http://${capture}/` }]],
  ["an address in disguise", [{ url: "https://api.example@evil.example/" }]],
  ["a file", [{ url: "file:///etc/passwd" }]],
])("refuses %s", async (_, [head, caller]) => {
  expect(await ask(head, caller)).toMatchObject({ gateway: 403, code: "refused" });
});

// The first request ends as the gateway's own 502 with the phase as its code. The second counts as
// a success for the gateway, 200, with the service's 302 inside.
test("names the phase that took too long, and does not follow a redirect", async () => {
  expect(await ask({ url: "https://api.example/silent" })).toMatchObject({ gateway: 502, code: "receive" });
  expect(await ask({ url: "https://api.example/moved" })).toMatchObject({ gateway: 200, status: 302 });
});

// The capture proxy answers by itself and shows the full address that it was asked for, already
// the target's. With `nobody` the connection fails and the gateway tries again directly; `service`
// isn't among the permitted proxies, so it is dropped before sending.
test.each([
  ["goes through a capture proxy", capture, `captured http://${service}/x?y=1`],
  ["goes directly when the proxy is not there", nobody, expect.stringContaining("/x?y=1")],
  ["goes directly when the proxy is not in the settings", service, expect.stringContaining("/x?y=1")],
])("%s", async (_, proxy, body) => {
  expect((await ask({ proxy })).body).toEqual(body);
});
