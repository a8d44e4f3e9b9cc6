import { createReadStream, existsSync, readFileSync, statSync } from "node:fs";
import { createServer, type ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";
import { service } from "../../service/service.ts";
import { gateway } from "./gateway.ts";
import { gatewaySettings } from "./gateway_settings.ts";

const KINDS: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".svg": "image/svg+xml",
  ".json": "application/json",
  ".wasm": "application/wasm",
};

/** A whole app in one page, such as the smallest one: see `host/README.md`. */
const APP = /^\/(?!index)\w+\.html$/;

/** Readers' feedback goes to a site of its own, which the module names by its whole address. */
const FEEDBACK_SITE = "https://feedback.velt.example";

function sendFile(folder: string, path: string, answer: ServerResponse, host?: string) {
  const file = join(folder, normalize(`/${path}`));
  if (!existsSync(file) || !statSync(file).isFile()) return answer.writeHead(404).end();
  answer.writeHead(200, { "content-type": KINDS[extname(file)] ?? "application/octet-stream" });
  if (!host || extname(file) !== ".js") return createReadStream(file).pipe(answer);
  return answer.end(readFileSync(file, "utf8").replace(FEEDBACK_SITE, `http://${host}/feedback`)); // the service plays it
}

/** The decoded path of an address; nothing if it is none. */
function pathOf(address = "") {
  try {
    return decodeURIComponent(new URL(address, "http://localhost").pathname);
  } catch {
    return undefined; // whatever a browser sends must not end the server
  }
}

interface Served {
  /** The folder of the built module. */
  module: string;
  /** The folder of the built development host. */
  host: string;
  port: number;
}

/** Serves the development host, the module and the development service on one port of this machine. */
export function serve({ module, host, port }: Served) {
  let sendOn: ReturnType<typeof gateway>;
  const server = createServer((request, answer) => {
    const path = pathOf(request.url);
    if (path === undefined) answer.writeHead(400).end();
    else if (path.startsWith("/module/")) sendFile(module, path.slice(8), answer, request.headers.host);
    else if (path === "/" || path.startsWith("/assets/")) sendFile(host, path === "/" ? "index.html" : path, answer);
    else if (APP.test(path)) sendFile("host", path, answer);
    else if (path === "/gateway") void sendOn(request, answer);
    else void service(request, answer);
  });
  return new Promise<{ port: number; close(): void }>((done, fail) => {
    server.on("error", fail);
    server.listen(port, "127.0.0.1", () => {
      const taken = (server.address() as { port: number }).port;
      sendOn = gateway(gatewaySettings(taken));
      done({ port: taken, close: () => server.close() });
    });
  });
}
