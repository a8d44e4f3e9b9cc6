/*
 * Sends one HTTP request, directly or through a proxy, and collects the whole answer in memory. A
 * single timer guards connecting, sending and receiving in turn, and starting one phase ends the
 * watch over the phase before. The promise settles once, with the answer or with the first
 * failure.
 */
import { request } from "node:http";
import type { WireAnswer, WireRequest } from "../../wire/http.ts";

/** The request without its bytes, which travel beside it. */
export type RequestHead = Omit<WireRequest, "body">;

/**
 * Node lists names and values alternately, so each even index starts a pair. Two "set-cookie"
 * headers stay two pairs, where an object would hold one key.
 */
const pairsOf = (rawHeaders: string[]) =>
  rawHeaders.flatMap((name, i): WireAnswer["headers"] => (i % 2 ? [] : [[name, rawHeaders[i + 1]!]]));

/** Sends a request on. A phase that takes too long fails it with the phase's name as the code. */
export function forward(address: URL, head: RequestHead, body: Uint8Array, signal: AbortSignal) {
  const { method, timeouts, proxy } = head;
  const [host, port] = proxy?.split(":") ?? [address.hostname, address.port];
  // A proxy needs the full address in the request line to know where to go; a server gets just
  // path and query.
  const path = proxy ? address.href : address.pathname + address.search;
  const headers = { ...head.headers, host: address.host, "content-length": body.length };
  return new Promise<{ status: number; headers: WireAnswer["headers"]; body: Uint8Array }>((done, fail) => {
    const sent = request({ host, port, path, method, headers, signal });
    let timer: NodeJS.Timeout;
    const begin = (phase: keyof typeof timeouts) => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        // Failing comes before destroying: the promise keeps its first outcome, so a later socket
        // error can't replace the phase's name.
        fail(Object.assign(new Error(`${phase} timed out`), { code: phase }));
        sent.destroy();
      }, timeouts[phase]);
    };
    begin("connect");
    sent.on("socket", (socket) => {
      // A socket that is already connected, such as a reused one, emits no "connect" event, so
      // sending begins at once.
      if (socket.connecting) socket.once("connect", () => begin("send"));
      else begin("send");
    });
    // Nothing restarts this last phase, so its limit covers the wait for the answer and its whole
    // body together.
    sent.on("finish", () => begin("receive"));
    sent.on("error", fail);
    sent.on("close", () => clearTimeout(timer));
    sent.on("response", (answer) => {
      const finish = (parts: Uint8Array[]) =>
        done({ status: answer.statusCode!, headers: pairsOf(answer.rawHeaders), body: Buffer.concat(parts) });
      answer.toArray().then(finish, fail);
    });
    sent.end(body);
  });
}
