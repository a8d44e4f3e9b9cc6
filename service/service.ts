/// <reference types="vite/client" />
import type { IncomingMessage, ServerResponse } from "node:http";
import { development, failure, LOST, OFFLINE, remember } from "./development.ts";
import { type Feature, Refusal } from "./feature.ts";
import { readJson, writeJson } from "./json.ts";
import { partOf } from "./part.ts";
import { userOf } from "./users.ts";

/**
 * Vite resolves the pattern and, being eager, loads every feature before the first request. Tests
 * beside them are left out, as they would run on import.
 */
const features = import.meta.glob<Feature>(["./features/*.ts", "!**/*.test.ts"], { eager: true, import: "default" });
/**
 * Turns each name into a pattern for method and path together: "GET /books/:id" becomes ^GET
 * /books/(?<id>[^/]+)$, which finds id "7" in "GET /books/7" but does not match "GET
 * /books/7/notes".
 */
const operations = Object.values(features)
  .flatMap((feature) => Object.entries(feature))
  .map(([name, run]) => ({ name: new RegExp(`^${name.replace(/:(\w+)/g, "(?<$1>[^/]+)")}$`), run }));

/** Any page may ask, and none may send the browser's own cookies along: the app sends the user's as plain headers. */
const PERMISSIONS = {
  "access-control-allow-origin": "*",
  "access-control-allow-headers": "*",
  "access-control-allow-methods": "*",
  "access-control-max-age": "600",
};

const isApi = ({ url = "" }: IncomingMessage) => !url.startsWith("/dev/");

/**
 * "appId=1; ktguid=10001" gives { appId: "1", ktguid: "10001" }. Values stay encoded as they came,
 * and of two cookies with one name the later counts.
 */
const cookiesOf = ({ headers }: IncomingMessage): Record<string, string> =>
  Object.fromEntries(
    [...(headers.cookie ?? "").matchAll(/([^=;\s]+)=([^;]*)/g)].map(([, name, value]) => [name, value]),
  );

/**
 * An empty body stays an empty buffer even when it is declared as JSON, so it never reaches the
 * parser.
 */
async function bodyOf(request: IncomingMessage) {
  const bytes = Buffer.concat(await request.toArray());
  return request.headers["content-type"]?.includes("json") && bytes.length ? readJson(bytes.toString()) : bytes;
}

async function run(request: IncomingMessage, cookies: Record<string, string>) {
  const { pathname, searchParams } = new URL(request.url!, "http://localhost");
  const name = `${request.method} ${decodeURIComponent(pathname)}`;
  const body = await bodyOf(request);
  // Comes before the ordered failures, so that a failure set for "/" cannot block the request that
  // withdraws it.
  if (development[name]) return development[name](body);
  const failed = await failure(request.url!);
  // LOST goes on to the operation: its effects take place and only the answer is dropped, as when
  // a connection breaks after a purchase.
  if (failed && failed !== LOST) return failed;
  for (const operation of operations) {
    const found = operation.name.exec(name);
    if (found) {
      // A part of the path wins over a query parameter of the same name.
      const query = { ...Object.fromEntries(searchParams), ...found.groups };
      const answer = await operation.run({ query, body, user: userOf(cookies.ktguid) });
      return failed ? OFFLINE : answer;
    }
  }
  return new Response(`The service does not know ${name}`, { status: 404 });
}

async function respond(request: IncomingMessage, cookies: Record<string, string>) {
  const origin = isApi(request) ? `http://${request.headers.host}` : ""; // the list of requests shows them as they came
  const envelope = (content: object) =>
    new Response(writeJson(content, origin), { headers: { "content-type": "application/json" } });
  try {
    const result = await run(request, cookies);
    // An operation that returns nothing is answered with data null. Whole responses and OFFLINE go
    // past the envelope.
    return result instanceof Response || result === OFFLINE
      ? result
      : envelope({ code: 0, msg: "success", data: result ?? null });
  } catch (error) {
    // A refusal is an ordinary answer with status 200 and its own code. Anything else thrown, even
    // while the path is decoded or the body read, becomes a 500.
    if (error instanceof Refusal) {
      const { code, message: msg, isShowMsg } = error;
      return envelope({ code, msg, isShowMsg, data: null });
    }
    console.error(error);
    return new Response(String(error), { status: 500 });
  }
}

/** The development service: stands in for the HTTP JSON API. */
export async function service(request: IncomingMessage, answer: ServerResponse) {
  const start = performance.now();
  const { method = "", url = "", headers } = request;
  // A browser's preflight is answered here, before anything is run or remembered.
  if (method === "OPTIONS") return answer.writeHead(204, PERMISSIONS).end();
  const cookies = cookiesOf(request);
  const response = await partOf(await respond(request, cookies), headers.range);
  const status = response === OFFLINE ? 0 : response.status;
  if (isApi(request)) {
    const time = Math.round(performance.now() - start);
    // Remembered before the answer is sent, so a client that has its answer already finds the
    // request in the list. A cut connection counts as status 0.
    remember({ method, url, status, time, at: new Date().toISOString(), headers, cookies });
  }
  if (response === OFFLINE) return answer.destroy();
  // The permissions come last and replace headers of the same name, and errors bear them too, so
  // that a page can read those as well.
  answer.writeHead(status, { ...Object.fromEntries(response.headers), ...PERMISSIONS });
  return answer.end(Buffer.from(await response.arrayBuffer()));
}
