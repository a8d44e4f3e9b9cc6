import type { IncomingMessage, ServerResponse } from "node:http";
import { pack, unpack } from "../packet.ts";
import { forward, type RequestHead } from "./forward.ts";

export interface GatewaySettings {
  /** The addresses of this very server. Only its own page may ask. */
  own: string[];
  /** Where the requests to each public origin go. There is no way to any other. */
  targets: Record<string, string>;
  /** The capture proxies, as "host:port", that requests may pass through. */
  proxies: string[];
}

class Refusal extends Error {
  code = "refused";
}

/**
 * Against fixed lists: comparing the origin with the host would let a foreign page through whose name was made to
 * lead here.
 */
const isOurs = ({ method, headers }: IncomingMessage, own: string[]) =>
  method === "POST" && own.includes(headers.origin ?? "") && own.includes(`http://${headers.host}`);

function targetOf(url: string, targets: GatewaySettings["targets"]) {
  const { origin, pathname, search } = URL.canParse(url) ? new URL(url) : new URL("none:");
  if (!Object.hasOwn(targets, origin)) throw new Refusal(`${origin} is not among the gateway's addresses`);
  return new URL(pathname + search, targets[origin]);
}

/** First by way of the capture proxy, then directly if nobody is there. */
async function send(address: URL, head: RequestHead, body: Uint8Array, signal: AbortSignal) {
  try {
    return await forward(address, head, body, signal);
  } catch (error) {
    if (!head.proxy || (error as NodeJS.ErrnoException).syscall !== "connect") throw error;
    return forward(address, { ...head, proxy: undefined }, body, signal);
  }
}

/** Sends the page's requests to the service, with the headers that a page may neither set nor read. */
export const gateway =
  ({ own, targets, proxies }: GatewaySettings) =>
  async (request: IncomingMessage, answer: ServerResponse) => {
    const gone = new AbortController();
    answer.on("close", () => gone.abort()); // the page gave up
    try {
      if (!isOurs(request, own)) throw new Refusal("only the host's own page may ask");
      const { head, bytes } = unpack(new Uint8Array(Buffer.concat(await request.toArray())).buffer);
      const proxy = proxies.includes(head.proxy) ? head.proxy : undefined;
      const target = targetOf(head.url, targets);
      const { body, ...rest } = await send(target, { ...head, proxy }, new Uint8Array(bytes), gone.signal);
      answer.writeHead(200).end(pack(rest, body));
    } catch (error) {
      const { code, message } = error as NodeJS.ErrnoException;
      answer.writeHead(error instanceof Refusal ? 403 : 502).end(pack({ code, message }));
    }
  };
