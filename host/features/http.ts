import { HTTP_CHANNEL, type WireAnswer, type WireRequest } from "../../wire/http.ts";
import { giving } from "../../wire/port_link.ts";
import { pack, unpack } from "../packet.ts";
import type { Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

/** Hands a request to the gateway, which may do what a page may not. */
async function send({ settings }: Host, { body, ...request }: WireRequest, signal?: AbortSignal): Promise<WireAnswer> {
  if (settings.network === "none") throw Object.assign(new Error("the phone has no network"), { code: "offline" });
  const answer = await fetch("/gateway", { method: "POST", body: pack(request, body), signal });
  const { head, bytes } = unpack(await answer.arrayBuffer());
  if (!answer.ok) throw Object.assign(new Error(head.message), { code: head.code });
  return giving({ ...head, body: bytes }, bytes);
}

/** What an app does that sends the request with its own HTTP client: the way for phones whose web view cannot. */
async function request({ url, method, data }: Record<string, string>, host: Host) {
  const { id, key } = host.account;
  const bytes = Uint8Array.from(atob(data!), (letter) => letter.charCodeAt(0));
  const { status, body } = await send(host, {
    url: url!,
    method: method!,
    headers: { "content-type": "application/json; charset=utf-8", cookie: `ktguid=${id}; ktkey=${key}` },
    body: method === "GET" ? undefined : bytes.buffer,
    timeouts: { connect: 20_000, send: 20_000, receive: 20_000 },
  });
  if (status < 200 || status > 299) throw new Error(`the service answers ${status}`); // its text may look like a success
  return new TextDecoder().decode(body);
}

/** The module's requests to the service. */
export default {
  channels: { [HTTP_CHANNEL]: { send: (data, host, signal) => send(host, data, signal) } },
  paths: {
    "/native/SSLCrash": (_parameters, { settings }) => settings.routed === "on",
    "/native/request": request,
  },
} satisfies Feature;
